import { type RefObject, useLayoutEffect } from 'react';
import { afterPaint } from '../services/afterPaint.ts';

/** What comes to lie over the element has arrived by then. */
const MAKE_INERT_AFTER_MS = 400;

/**
 * What lies under a page or a popup is neither touched nor read. The browser computes the styles of everything in
 * it anew for that, so it waits until what the tap asked for is on the screen.
 */
export function useInert(target: RefObject<HTMLElement | null>, isInert: boolean, isOnTop: boolean): void {
  useLayoutEffect(() => {
    const change = () => {
      target.current!.inert = isInert;
    };
    if (isOnTop && !isInert) return afterPaint(change);
    const timer = setTimeout(change, MAKE_INERT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [target, isInert, isOnTop]);
}
