import { type RefObject, useLayoutEffect, useRef } from 'react';
import { useRoundPlay } from './round.ts';

/**
 * Plays frames from a moment of the round on, and stands while the round is paused. It runs beside the main thread and
 * keeps in step with the rules, which are given the same times. Hand over the same `frames` until others are wanted.
 */
export function useRoundAnimation<E extends Element>(
  frames: readonly Keyframe[] | undefined,
  { fromMs, duration }: { readonly fromMs: number | undefined; readonly duration: number },
): RefObject<E | null> {
  const target = useRef<E>(null);
  const clock = useRoundPlay((round) => round.clock);
  useLayoutEffect(() => {
    if (!frames || fromMs === undefined) return;
    const animation = target.current!.animate([...frames], { duration, fill: 'both' });
    const startedAtMs = fromMs + clock.pausedForMs;
    if (clock.pausedAtMs === undefined) animation.startTime = startedAtMs;
    else {
      animation.pause();
      animation.currentTime = clock.pausedAtMs - startedAtMs;
    }
    return () => animation.cancel();
  }, [frames, fromMs, duration, clock]);
  return target;
}
