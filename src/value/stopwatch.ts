/**
 * Returns a function that gives the milliseconds since this call. The steady clock may stand still while the phone
 * sleeps, and the date may be set back.
 */
export function startStopwatch(): () => number {
  const steady = performance.now();
  const date = Date.now();
  return () => Math.max(performance.now() - steady, Date.now() - date);
}
