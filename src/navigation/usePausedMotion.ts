import { type RefObject, useLayoutEffect } from 'react';
import { afterPaint } from '../services/afterPaint.ts';

const isEndless = ({ playState, effect }: Animation) =>
  playState === 'running' && effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY;

/** What moves on a covered page would have the phone draw frame after frame for nobody. */
export function useRest(target: RefObject<HTMLElement | null>, isResting: boolean): void {
  useLayoutEffect(() => {
    if (!isResting) return;
    const page = target.current!;
    const paused: Animation[] = [];
    const pause = () => {
      for (const animation of page.getAnimations({ subtree: true }).filter(isEndless)) {
        animation.pause();
        paused.push(animation);
      }
    };
    const idle = requestIdleCallback(pause);
    // A page also gets news while it is covered.
    page.addEventListener('animationstart', pause);
    return () => {
      cancelIdleCallback(idle);
      page.removeEventListener('animationstart', pause);
      afterPaint(() => {
        // One whose style has gone meanwhile would begin anew, and never end.
        for (const animation of paused) if (animation.playState === 'paused') animation.play();
      });
    };
  }, [target, isResting]);
}
