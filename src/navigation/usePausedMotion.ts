import { type RefObject, useLayoutEffect } from 'react';
import { afterPaint } from '../services/time/afterPaint.ts';

const isEndless = ({ playState, effect }: Animation) =>
  playState === 'running' && effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY;

/** Pauses endless animations, which on a covered page would cost frames that nobody sees. */
export function usePausedMotion(target: RefObject<HTMLElement | null>, isPaused: boolean): void {
  useLayoutEffect(() => {
    if (!isPaused) return;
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
  }, [target, isPaused]);
}
