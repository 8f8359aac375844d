import { useMemo } from 'react';
import { type GameRoundScope, roundScope } from '../../games/rules/roundScope.ts';
import { epochOf } from '../../value/moment.ts';
import type { TwistTournament } from '../records.ts';

/** Every player of the tournament is dealt the same. */
export function useRoundScope({ createdAt }: TwistTournament, round: number): GameRoundScope {
  const seed = Math.floor(epochOf(createdAt));
  return useMemo(() => roundScope(seed, round), [seed, round]);
}
