import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';
import { stageElement } from '../stageElement.ts';
import { type Box, boxIn } from './boxIn.ts';

/**
 * Calls `place` with the target's box in the stage: at once, when something scrolls or has moved into its place, and
 * when the phone is turned or `follower` changes its size.
 */
export function useTargetBox(
  target: RefObject<Element | null>,
  follower: RefObject<HTMLElement | null>,
  place: (target: Box, follower: HTMLElement, stage: HTMLElement) => void,
): void {
  const onPlace = useEffectEvent(place);
  useLayoutEffect(() => {
    const stage = stageElement();
    const own = follower.current!;
    const look = () => {
      if (target.current) onPlace(boxIn(stage, target.current), own, stage);
    };
    look();
    const sizes = new ResizeObserver(look);
    for (const element of [stage, own]) sizes.observe(element);
    stage.addEventListener('scroll', look, { capture: true, passive: true });
    stage.addEventListener('animationend', look);
    return () => {
      sizes.disconnect();
      stage.removeEventListener('scroll', look, { capture: true });
      stage.removeEventListener('animationend', look);
    };
  }, [target, follower]);
}
