import { type RefObject, useLayoutEffect, useRef } from 'react';
import { prefersStill } from '../../services/prefersStill.ts';

const GLIDE = { duration: 420, easing: 'cubic-bezier(0.2, 0.9, 0.3, 1)' };

/**
 * Lets the own row glide to its new place. Since it sticks to the edges of the view, only what has moved in sight counts.
 * `share`: where in the content it belongs.
 */
export function useOwnGlide(view: RefObject<HTMLElement | null>, share: number | undefined): void {
  const last = useRef<number>(undefined);
  useLayoutEffect(() => {
    const element = view.current!;
    const own = element.querySelector<HTMLElement>('[aria-current]');
    const former = last.current;
    last.current = share;
    if (!own || share === undefined || former === undefined || former === share || prefersStill()) return;
    const seenAt = (place: number) =>
      Math.min(
        Math.max(element.firstElementChild!.clientHeight * place - element.scrollTop, 0),
        element.clientHeight - own.offsetHeight,
      );
    // It may still be on its way from the change before.
    const onTheWay = new DOMMatrix(getComputedStyle(own).transform).m42;
    const distance = seenAt(former) - seenAt(share) + onTheWay;
    if (distance !== 0)
      own.animate([{ transform: `translateY(${distance}px)` }, { transform: 'none' }], GLIDE);
  }, [view, share]);
}
