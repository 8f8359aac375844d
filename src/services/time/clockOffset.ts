/** Limits for the server's time minus the steady clock, in milliseconds. */
export interface OffsetRange {
  readonly earliest: number;
  readonly latest: number;
}

interface TimeAnswer {
  /** By the steady clock. */
  readonly askedAt: number;
  readonly answeredAt: number;
  /** The server's time at some moment between the two, rounded down to a multiple of `cutToMs`. */
  readonly time: number;
  readonly cutToMs: number;
}

const EXACT_MS = 100;
/** Less than a frame. Further questions would not be noticed. */
const NARROW_MS = 10;

export const isExact = ({ earliest, latest }: OffsetRange): boolean => latest - earliest < EXACT_MS;
export const isNarrow = ({ earliest, latest }: OffsetRange): boolean => latest - earliest < NARROW_MS;

export const middleOf = ({ earliest, latest }: OffsetRange): number => (earliest + latest) / 2;

/**
 * Narrows the range by one more answer, and says when (by the steady clock) to ask again: just when the next second
 * should begin, so that the answer halves the range.
 */
export function narrowOffset(
  known: OffsetRange | undefined,
  { askedAt, answeredAt, time, cutToMs }: TimeAnswer,
): OffsetRange & { readonly askAgainAt: number } {
  const answered = { earliest: time - answeredAt, latest: time + cutToMs - askedAt };
  const both = known && {
    earliest: Math.max(known.earliest, answered.earliest),
    latest: Math.min(known.latest, answered.latest),
  };
  // If the two contradict each other, a clock was set, and only the newest answer counts.
  const range = both && both.earliest <= both.latest ? both : answered;
  const halfWay = (answeredAt - askedAt) / 2;
  const arrival = answeredAt + halfWay + middleOf(range);
  const nextSecond = Math.ceil(arrival / cutToMs) * cutToMs;
  return { ...range, askAgainAt: nextSecond - middleOf(range) - halfWay };
}
