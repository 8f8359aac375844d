import { useEffect, useState } from 'react';

/** As many as a strong fling runs past. */
const MOST_ITEMS = 38;
/** A page on which something always moves is never quite idle. */
const WITHIN_MS = 100;

/**
 * How many cards of a list, or blocks of its rows, to draw before the player comes to them: one more whenever there is
 * nothing else to do. Drawn only as they come into sight, they would hold up the frames of a fling.
 */
export function useDrawnAhead(count: number): number {
  const [drawn, setDrawn] = useState(0);
  const wanted = Math.min(count, MOST_ITEMS);
  useEffect(() => {
    if (drawn >= wanted) return;
    const idle = requestIdleCallback(() => setDrawn(drawn + 1), { timeout: WITHIN_MS });
    return () => cancelIdleCallback(idle);
  }, [drawn, wanted]);
  return Math.min(drawn, wanted);
}
