import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import type { ShareResult } from '../../platform/shareSheet.ts';
import { reportFailure } from '../log/errorReporter.ts';

/** Hands a text to the phone's share sheet. A closed or missing sheet is no failure. */
export async function shareLink(ref: Reader, text: string): Promise<ShareResult> {
  try {
    return await ref.read(platformProvider).shareSheet.share({ subject: 'Tarvelin Link', text });
  } catch (error) {
    reportFailure(ref, 'sharing a text', error);
    return 'unavailable';
  }
}
