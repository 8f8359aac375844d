import { type RefObject, useLayoutEffect } from 'react';
import { afterPaint } from '../services/time/afterPaint.ts';

const isEndless = ({ playState, effect }: Animation) =>
  playState === 'running' && effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY;

/** Pauses endless animations on a covered page, where they would only cost time. */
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
    // New animations can start while the page is covered.
    page.addEventListener('animationstart', pause);
    return () => {
      cancelIdleCallback(idle);
      page.removeEventListener('animationstart', pause);
      afterPaint(() => {
        // An animation whose style was removed meanwhile would start again and never end.
        for (const animation of paused) if (animation.playState === 'paused') animation.play();
      });
    };
  }, [target, isPaused]);
}
