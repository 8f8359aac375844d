/** When a part of a round ends. All in milliseconds, by the steady clock. */
export interface RoundTime {
  readonly endsAtMs: number;
  readonly lengthMs: number;
  /** Only while the round is paused. */
  readonly pausedAtMs?: number | undefined;
}

export const timeLeft = ({ endsAtMs, pausedAtMs }: RoundTime, steadyMs: number): number =>
  Math.max(0, endsAtMs - (pausedAtMs ?? steadyMs));

const WARNED_FROM_S = 3;

const clamped = (leftMs: number) => Math.max(0, leftMs);

/** Red in the last third. */
export const isUrgent = (leftMs: number, totalMs: number): boolean =>
  Math.floor(clamped(leftMs) / 1000) / Math.floor(totalMs / 1000) < 0.33;

/** Whole seconds, and tenths in the last three. */
export function clockText(leftMs: number): string {
  const left = clamped(leftMs);
  return left >= WARNED_FROM_S * 1000
    ? String(Math.floor(left / 1000))
    : (Math.trunc(left) / 1000).toFixed(1);
}

/**
 * The time until the text or a sound may change. With exactly 15 s left it reads "15", and "14" a moment later. Tenths are
 * rounded, so they change halfway between two.
 */
export const nextLookIn = (leftMs: number): number =>
  leftMs % (leftMs > WARNED_FROM_S * 1000 ? 1000 : 50) || 1;

/** The sound that is due between two readings of the clock: a warning in each of the last seconds, then the end. */
export function clockSound(beforeMs: number, leftMs: number): 'timeWarn' | 'timeUp' | undefined {
  const [before, left] = [beforeMs, leftMs].map((time) => Math.ceil(clamped(time) / 1000)) as [
    number,
    number,
  ];
  if (left === before || left > WARNED_FROM_S) return undefined;
  return left === 0 ? 'timeUp' : 'timeWarn';
}
