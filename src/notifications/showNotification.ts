import type { Reader } from '../container/ref.ts';
import type { Notice } from '../models/noticeOf.ts';
import { platformProvider } from '../platform/platform.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { reportFailure } from '../services/log/errorReporter.ts';

/** Shows a notification on the phone, replacing the last one. */
export async function showNotification(ref: Reader, notice: Notice): Promise<void> {
  // Its words may name somebody.
  trackEvent(ref, 'notificationShown', { channel: notice.channel });
  try {
    await ref.read(platformProvider).notifications.show(notice);
  } catch (error) {
    reportFailure(ref, 'showing a notification', error);
  }
}
