import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { DOUBLE_TAP_MS } from '../controls/isStrayTap.ts';

/**
 * Ignores taps on items that have just moved in a list that changes by itself, since they were meant for another item.
 * `keys` are the items' keys in order. Each item has its key as `data-item`, and the result is spread on their parent.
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
    // The change is visible only once it is painted, which takes a busy phone a while.
    note(Number.POSITIVE_INFINITY);
    afterPaint(() => note(performance.now()));
  }, [order]);
  return {
    onClickCapture(event: MouseEvent) {
      const item = (event.target as Element).closest<HTMLElement>('[data-item]')?.dataset.item ?? '';
      const moved = movedAt.current.get(item) ?? Number.NEGATIVE_INFINITY;
      if (event.detail > 0 && event.timeStamp - moved < DOUBLE_TAP_MS) event.stopPropagation();
    },
  };
}
