import { tells } from '../../models/kit/partial.ts';
import { copy } from '../../value/value.ts';
import type { Contest } from '../contest.ts';

/** Some answers know a start only as seconds to it; these count from the moment the answer is read. */
export function withKnownStart(contest: Contest, now: number): Contest {
  if (contest.startsAt || !tells(contest, 'secondsToStart') || contest.secondsToStart === null)
    return contest;
  const start = Temporal.Instant.fromEpochMilliseconds(Math.round(now + contest.secondsToStart * 1000));
  return copy(contest, { startsAt: start.toZonedDateTimeISO('UTC') });
}
