import { epochOf } from '../../value/moment.ts';
import { type Timed, tournamentTime, whereIs } from './whereIs.ts';

const CALL_S = 3;
/** A phone may hear so late that a show has begun. */
const NEWS_TAKES_MS = 2000;

/**
 * The seconds until a player who practises is taken to their show: 3, 2, 1, and then 0. Undefined while the show waits,
 * once it is over, and when it had begun before the practice was opened. All times are server times.
 */
export function showCall(show: Timed, openedAt: number, now: number): number | undefined {
  const { phase } = whereIs(show, now);
  if (show.startsAt === null || phase === 'over') return undefined;
  const startsAt = epochOf(show.startsAt);
  const runsFor = tournamentTime(show, now) - startsAt;
  if (startsAt < openedAt - NEWS_TAKES_MS || runsFor < 0) return undefined;
  return Math.max(0, CALL_S - Math.floor(runsFor / 1000));
}
