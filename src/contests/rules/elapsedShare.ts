/** How much of a contest has passed: below 0 before its start, 1 from its end on. */
export function elapsedShare(start: number, end: number, now: number): number {
  if (end < start) return 0;
  return now < end ? (now - start) / (end - start) : 1;
}
