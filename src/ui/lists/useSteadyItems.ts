import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { GLANCE_MS } from '../controls/isStrayTap.ts';

/**
 * For a list that changes by itself: a tap on an item that has just moved was meant for another one, and does nothing.
 * `keys` are those of the items in their order, each item has its own as `data-item`, and the result goes to the element
 * around them.
 */
export function useSteadyItems(keys: readonly string[]) {
  const places = useRef<ReadonlyMap<string, number>>(undefined);
  const movedAt = useRef(new Map<string, number>());
  const order = keys.join('\n');
  useLayoutEffect(() => {
    const next = new Map(order.split('\n').map((key, place) => [key, place]));
    const before = places.current;
    places.current = next;
    if (!before) return;
    const moved = [...next.keys()].filter((key) => before.get(key) !== next.get(key));
    const note = (atMs: number) => {
      for (const key of moved) movedAt.current.set(key, atMs);
    };
    // Nobody sees the change before it is painted, which takes a busy phone a while.
    note(Number.POSITIVE_INFINITY);
    afterPaint(() => note(performance.now()));
  }, [order]);
  return {
    onClickCapture(event: MouseEvent) {
      const item = (event.target as Element).closest<HTMLElement>('[data-item]')?.dataset.item ?? '';
      const moved = movedAt.current.get(item) ?? Number.NEGATIVE_INFINITY;
      if (event.detail > 0 && event.timeStamp - moved < GLANCE_MS) event.stopPropagation();
    },
  };
}
