import { type MouseEvent, useLayoutEffect, useRef } from 'react';
import { GLANCE_MS } from '../controls/isStrayTap.ts';

/**
 * For a list that changes by itself: a tap on an item that has just moved was meant for another one, and does nothing.
 * `keys` are those of the items in their order; the result goes to the element that holds them.
 */
export function useSteadyItems(keys: readonly string[]) {
  const places = useRef<ReadonlyMap<string, number>>(new Map());
  const movedAt = useRef(new Map<number, number>());
  const order = keys.join('\n');
  useLayoutEffect(() => {
    const now = performance.now();
    const next = new Map(order.split('\n').map((key, place) => [key, place]));
    for (const [key, place] of next)
      if (places.current.size > 0 && places.current.get(key) !== place) movedAt.current.set(place, now);
    places.current = next;
  }, [order]);
  return {
    onClickCapture(event: MouseEvent<HTMLElement>) {
      const items = [...event.currentTarget.children];
      const place = items.findIndex((item) => item.contains(event.target as Node));
      const moved = movedAt.current.get(place) ?? Number.NEGATIVE_INFINITY;
      if (event.detail > 0 && performance.now() - moved < GLANCE_MS) event.stopPropagation();
    },
  };
}
