import type { Reader } from '../container/ref.ts';
import type { Notice } from '../models/noticeOf.ts';
import { platformProvider } from '../platform/platform.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { reportFailure } from '../services/log/errorReporter.ts';

/** Shows a notification on the phone, replacing the last one. */
export async function showNotification(ref: Reader, notice: Notice): Promise<void> {
  const { title, text: body, payload } = notice;
  trackEvent(ref, 'notificationShown', { payload, body, title });
  try {
    await ref.read(platformProvider).notifications.show(notice);
  } catch (error) {
    reportFailure(ref, 'showing a notification', error);
  }
}
