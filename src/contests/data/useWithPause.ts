import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { copy } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { isFilling } from '../rules/phases.ts';
import { pauseProvider } from './pause.ts';

/**
 * While play for money is paused, contests that the player has not joined are shown as paused, and cannot be joined.
 * A contest that has begun and admits no more players goes on, so that its host and others can follow it.
 */
export function useWithPause<C extends Contest | undefined>(contest: C): C {
  const isPaused = useProvider(pauseProvider) === 'under';
  return useMemo(
    () =>
      isPaused && contest && !contest.entry && (isFilling(contest) || !whyNotJoin(contest))
        ? (copy(contest as Contest, { state: 'paused' }) as C)
        : contest,
    [isPaused, contest],
  );
}
