import { CashBattle } from '../../models/cashBattle.ts';
import { withFields } from '../../models/kit/answerOf.ts';

/** Some answers know a start only as seconds to it; these count from the moment the answer is read. */
export function withKnownStart(contest: CashBattle, now: number): CashBattle {
  if (contest.startsAt || contest.secondsToStart === null) return contest;
  const start = Temporal.Instant.fromEpochMilliseconds(Math.round(now + contest.secondsToStart * 1000));
  return withFields(CashBattle, contest, { startsAt: start.toString() });
}
