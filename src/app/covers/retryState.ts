import type { Sentence, TextKey } from '../../services/language/localization.ts';

/** The button's label, and whether it can be tapped. */
export function retryState(
  left: number,
  waiting: TextKey = 'guard.retryIn',
): { readonly label: Sentence; readonly isReady: boolean } {
  const seconds = Math.trunc(left);
  return seconds >= 1
    ? { label: [waiting, seconds], isReady: false }
    : { label: ['kit.retry'], isReady: true };
}
