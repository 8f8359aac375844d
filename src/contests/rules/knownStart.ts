import type { CashBattle } from '../../models/cashBattle.ts';
import { copy } from '../../value/value.ts';

/** Some answers know a start only as seconds to it; these count from the moment the answer is read. */
export function withKnownStart(contest: CashBattle, now: number): CashBattle {
  if (contest.startsAt || contest.secondsToStart === null) return contest;
  const start = Temporal.Instant.fromEpochMilliseconds(Math.round(now + contest.secondsToStart * 1000));
  return copy(contest, { startsAt: start.toZonedDateTimeISO('UTC') });
}
