import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import type { Contest } from '../contest.ts';

/** With fewer players, as a share of the places, the current prizes mean little. */
const ENOUGH_PERCENT = 15;

/** The prizes for the players who have joined by now. Undefined while there are too few of them. */
export function currentPrizes(contest: Contest): readonly CashBattleRewardSplit[] | undefined {
  const { prizes, mode, state, entry, isScheduled, joined, minPlayers, maxPlayers } = contest;
  const canStart = joined >= minPlayers;
  const isSettled =
    entry || (isScheduled && state !== 'planned') || joined * 100 >= maxPlayers * ENOUGH_PERCENT;
  const isKnown = mode === 'userCreated' ? canStart : canStart || isSettled;
  return isKnown && prizes.current.length > 0 ? prizes.current : undefined;
}
