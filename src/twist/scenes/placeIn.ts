import type { RoundTime } from '../../games/rules/roundTime.ts';
import type { Scene } from './scene.ts';

/** How far a scene is now that has a given time in all. Beyond its end while the last frame stands. */
export const placeIn = (
  { lasts }: Pick<Scene, 'lasts'>,
  { endsAtMs, lengthMs, pausedAtMs = performance.now() }: RoundTime,
): number => ((pausedAtMs - endsAtMs + lengthMs) * lasts) / lengthMs;
