import type { RoundTime } from '../../games/rules/roundTime.ts';
import type { Scene } from './scene.ts';

/** The time in a scene that is played within a given time. Past its end the last frame stays. */
export const sceneTime = (
  { lasts }: Pick<Scene, 'lasts'>,
  { endsAtMs, lengthMs, pausedAtMs = performance.now() }: RoundTime,
): number => ((pausedAtMs - endsAtMs + lengthMs) * lasts) / lengthMs;
