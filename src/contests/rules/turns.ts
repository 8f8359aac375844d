import { epochOf } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { isFilling } from './phases.ts';

/** The server takes a moment to start or end a contest. */
const SERVER_TAKES_MS = 2000;
/** Its copies may be so far behind. Each further wait is twice as long. */
const ASK_AGAIN_AFTER_MS = 3000;

/**
 * When it was last time to ask the server, which should have started or ended something at these turns. Each has waits of
 * its own, so that one that is late hides no other.
 */
export const lastTimeToAsk = (turns: readonly number[], now: number): number =>
  Math.max(
    ...turns.map((turn) => {
      const first = turn + SERVER_TAKES_MS;
      if (now < first) return Number.NEGATIVE_INFINITY;
      const waits = Math.floor(Math.log2(1 + (now - first) / ASK_AGAIN_AFTER_MS));
      return first + ASK_AGAIN_AFTER_MS * (2 ** waits - 1);
    }),
  );

const LIVE: Partial<Contest> = { state: 'live' };
const BEGUN: Partial<Contest> = { isPastStart: true };

/**
 * What the clock adds to a contest whose start has passed. `askedAt` is when the server was last asked about it: what it
 * has said since the start counts. Players who are in it wait for their rank.
 */
export function sinceStart(
  contest: Contest,
  now: number,
  askedAt = Number.POSITIVE_INFINITY,
): Partial<Contest> | undefined {
  const { startsAt, state, entry } = contest;
  if (!startsAt || now < epochOf(startsAt)) return undefined;
  if (state === 'paused') return BEGUN;
  return isFilling(contest) && !entry && askedAt < epochOf(startsAt) + SERVER_TAKES_MS ? LIVE : undefined;
}
