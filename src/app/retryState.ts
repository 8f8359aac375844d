/** What the button says with so many seconds left, and whether it can be tapped. */
export function retryState(left: number): { readonly label: string; readonly isReady: boolean } {
  const seconds = Math.trunc(left);
  return seconds >= 1
    ? { label: `Retry in ${seconds} seconds`, isReady: false }
    : { label: 'Retry', isReady: true };
}
