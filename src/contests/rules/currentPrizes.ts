import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import type { Contest } from '../contest.ts';

/** Fewer players, measured by the places, say nothing about the prizes. */
const ENOUGH_PERCENT = 15;

/** What the players who have joined by now play for. Undefined while there are too few of them to tell. */
export function currentPrizes(contest: Contest): readonly CashBattleRewardSplit[] | undefined {
  const { prizes, mode, state, entry, isScheduled, joined, minPlayers, maxPlayers } = contest;
  const canStart = joined >= minPlayers;
  const isSettled =
    entry || (isScheduled && state !== 'planned') || joined * 100 >= maxPlayers * ENOUGH_PERCENT;
  const isKnown = mode === 'userCreated' ? canStart : canStart || isSettled;
  return isKnown && prizes.current.length > 0 ? prizes.current : undefined;
}
