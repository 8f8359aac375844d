import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { copy } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { isFilling } from '../rules/phases.ts';
import { pauseProvider } from './pause.ts';

/**
 * While play as a whole is paused, each contest that the player is not in stands still too, and offers no way in.
 * One that has begun and lets nobody in any more goes on: its host and others follow it to its end.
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
