import { useEffect, useState } from 'react';

/** As many as a strong fling runs past. */
const MOST = 150;
/** Few enough for a slow phone to answer a touch in between. */
const AT_ONCE = 2;
/** A page on which something always moves is never quite idle. */
const WITHIN_MS = 100;

/**
 * How many rows of a long list to draw before the player comes to them: ever more while there is nothing else to do.
 * Drawn only as they come into sight, they would hold up the frames of a fling.
 */
export function useDrawnAhead(count: number): number {
  const [drawn, setDrawn] = useState(0);
  const wanted = Math.min(count, MOST);
  useEffect(() => {
    if (drawn >= wanted) return;
    const idle = requestIdleCallback(() => setDrawn(drawn + AT_ONCE), { timeout: WITHIN_MS });
    return () => cancelIdleCallback(idle);
  }, [drawn, wanted]);
  return Math.min(drawn, wanted);
}
