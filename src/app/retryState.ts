import type { Sentence } from '../services/localization.ts';

/** What the button says with so many seconds left, and whether it can be tapped. */
export function retryState(left: number): { readonly label: Sentence; readonly isReady: boolean } {
  const seconds = Math.trunc(left);
  return seconds >= 1
    ? { label: ['guard.retryIn', seconds], isReady: false }
    : { label: ['kit.retry'], isReady: true };
}
