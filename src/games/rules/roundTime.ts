/** When a part of a round ends. All in milliseconds, by the steady clock. */
export interface RoundTime {
  readonly endsAtMs: number;
  readonly lengthMs: number;
  /** Only while the round is paused. */
  readonly pausedAtMs?: number | undefined;
}

export const timeLeft = ({ endsAtMs, pausedAtMs }: RoundTime, steadyMs: number): number =>
  Math.max(0, endsAtMs - (pausedAtMs ?? steadyMs));
