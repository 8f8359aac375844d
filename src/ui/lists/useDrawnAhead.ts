import { useEffect, useState } from 'react';

/** About as many as a strong fling scrolls past. */
const MAX_ITEMS = 38;
/** A page with endless animations is never fully idle. */
const IDLE_TIMEOUT_MS = 100;

/**
 * How many cards of a list, or blocks of its rows, to draw before the player comes to them: one more whenever there is
 * nothing else to do. Drawn only as they come into sight, they would hold up the frames of a fling.
 */
export function useDrawnAhead(count: number): number {
  const [drawn, setDrawn] = useState(0);
  const wanted = Math.min(count, MAX_ITEMS);
  useEffect(() => {
    if (drawn >= wanted) return;
    const idle = requestIdleCallback(() => setDrawn(drawn + 1), { timeout: IDLE_TIMEOUT_MS });
    return () => cancelIdleCallback(idle);
  }, [drawn, wanted]);
  return Math.min(drawn, wanted);
}
