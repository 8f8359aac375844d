/** The right time minus the steady clock, in milliseconds. It lies somewhere from the earliest to the latest. */
export interface OffsetRange {
  readonly earliest: number;
  readonly latest: number;
}

interface TimeAnswer {
  /** By the steady clock. */
  readonly askedAt: number;
  readonly answeredAt: number;
  /** The right time somewhere in between, cut to a multiple of `cutToMs`. */
  readonly time: number;
  readonly cutToMs: number;
}

const EXACT_MS = 100;

export const isExact = ({ earliest, latest }: OffsetRange): boolean => latest - earliest < EXACT_MS;

export const middleOf = ({ earliest, latest }: OffsetRange): number => (earliest + latest) / 2;

/**
 * What is known of the offset after one more answer, and when (by the steady clock) to ask for the next: just where the
 * second should turn, so that the answer leaves only half of the range open.
 */
export function narrowOffset(
  known: OffsetRange | undefined,
  { askedAt, answeredAt, time, cutToMs }: TimeAnswer,
): OffsetRange & { readonly askAgainAt: number } {
  const told = { earliest: time - answeredAt, latest: time + cutToMs - askedAt };
  const both = known && {
    earliest: Math.max(known.earliest, told.earliest),
    latest: Math.min(known.latest, told.latest),
  };
  // One of the clocks was set if the two contradict each other. Then only the newest answer counts.
  const range = both && both.earliest <= both.latest ? both : told;
  const wayThere = (answeredAt - askedAt) / 2;
  const arrival = answeredAt + wayThere + middleOf(range);
  const nextTurn = Math.ceil(arrival / cutToMs) * cutToMs;
  return { ...range, askAgainAt: nextTurn - middleOf(range) - wayThere };
}
