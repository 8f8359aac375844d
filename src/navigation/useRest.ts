import { type RefObject, useLayoutEffect } from 'react';
import { afterPaint } from '../services/afterPaint.ts';

/** What moves on a covered page would have the phone draw frame after frame for nobody. */
export function useRest(target: RefObject<HTMLElement | null>, isResting: boolean): void {
  useLayoutEffect(() => {
    if (!isResting) return;
    const page = target.current!;
    let paused: readonly Animation[] = [];
    const idle = requestIdleCallback(() => {
      paused = page.getAnimations({ subtree: true }).filter(({ playState }) => playState === 'running');
      for (const animation of paused) animation.pause();
    });
    return () => {
      cancelIdleCallback(idle);
      afterPaint(() => {
        for (const animation of paused) animation.play();
      });
    };
  }, [target, isResting]);
}
