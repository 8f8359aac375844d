/** Game time: the steady clock without the pauses of the round. All in milliseconds. */
export interface GameClock {
  readonly pausedForMs: number;
  readonly pausedAtMs?: number | undefined;
}

export const gameTime = ({ pausedForMs, pausedAtMs }: GameClock, steadyMs: number): number =>
  Math.min(steadyMs, pausedAtMs ?? steadyMs) - pausedForMs;

/** Whether the round is paused at this time. Touches do not count then. */
export const isPausedAt = ({ pausedAtMs }: GameClock, steadyMs: number): boolean =>
  pausedAtMs !== undefined && steadyMs >= pausedAtMs;

export const pause = (clock: GameClock, steadyMs: number): GameClock =>
  clock.pausedAtMs === undefined ? { ...clock, pausedAtMs: steadyMs } : clock;

export const resume = ({ pausedForMs, pausedAtMs }: GameClock, steadyMs: number): GameClock => ({
  pausedForMs: pausedForMs + steadyMs - (pausedAtMs ?? steadyMs),
});
