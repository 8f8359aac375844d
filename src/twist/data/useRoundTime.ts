import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { clockOffsetProvider } from '../../services/time/clock.ts';
import { epochOf } from '../../value/moment.ts';
import type { TwistTournament } from '../records.ts';

/** The end of a phase, from tournament time to the steady clock on which games run. */
export function useRoundTime(
  { pausedAt, offset }: TwistTournament,
  endsAt: number,
  seconds: number,
): RoundTime {
  const clockOffset = useProvider(clockOffsetProvider);
  const pausedAtMs = pausedAt === null ? undefined : epochOf(pausedAt) - clockOffset;
  return useMemo(
    () => ({ endsAtMs: endsAt + offset - clockOffset, lengthMs: seconds * 1000, pausedAtMs }),
    [endsAt, offset, clockOffset, seconds, pausedAtMs],
  );
}
