import { useMemo } from 'react';
import { useServerTime } from '../../services/time/clock.ts';
import { copy } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { sinceStart } from '../rules/turns.ts';

/** A contest with what the clock knows of its start. `askedAt`: when the server was last asked about it. */
export function useSinceStart<C extends Contest | undefined>(
  contest: C,
  askedAt?: () => number | undefined,
): C {
  const change = useServerTime((now) => contest && sinceStart(contest, now, askedAt?.()));
  return useMemo(
    () => (contest && change ? (copy(contest as Contest, change) as C) : contest),
    [contest, change],
  );
}
