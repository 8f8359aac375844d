/*
 * Writes a text to the phone's clipboard; a rejected write becomes a report and false, so callers
 * need no catch of their own.
 */
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../log/errorReporter.ts';

/** False when the phone refuses. */
export async function copyText(ref: Reader, text: string): Promise<boolean> {
  try {
    await ref.read(platformProvider).clipboard.write(text);
    return true;
  } catch (error) {
    reportFailure(ref, 'copying a text', error);
    return false;
  }
}
