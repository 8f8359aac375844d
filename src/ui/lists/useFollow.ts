import { type RefObject, useLayoutEffect, useRef } from 'react';
import { type Box, boxIn } from '../hints/boxIn.ts';
import { stageElement } from '../stageElement.ts';

/**
 * Tells where the target stands in the stage: at once, when something scrolls, and when the phone is turned
 * or `follower` changes its size.
 */
export function useFollow(
  target: RefObject<Element | null>,
  follower: RefObject<HTMLElement | null>,
  tell: (target: Box, follower: HTMLElement, stage: HTMLElement) => void,
): void {
  const latest = useRef(tell);
  latest.current = tell;
  useLayoutEffect(() => {
    const stage = stageElement();
    const own = follower.current!;
    const place = () => {
      if (target.current) latest.current(boxIn(stage, target.current), own, stage);
    };
    place();
    const sizes = new ResizeObserver(place);
    for (const element of [stage, own]) sizes.observe(element);
    stage.addEventListener('scroll', place, { capture: true, passive: true });
    return () => {
      sizes.disconnect();
      stage.removeEventListener('scroll', place, { capture: true });
    };
  }, [target, follower]);
}
