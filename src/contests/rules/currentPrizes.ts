import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { type Contest, factsOf } from './contestFacts.ts';

/** Percent of the places. Fewer players say nothing about the prizes. */
const ENOUGH = 15;

/** What the players who have joined by now play for. Undefined while there are too few of them to tell. */
export function currentPrizes(contest: Contest): readonly CashBattleRewardSplit[] | undefined {
  const { config, rewards, mode, joined } = factsOf(contest);
  const { minimumSize, totalSize } = config.size;
  const canStart = joined >= minimumSize;
  const isSettled =
    contest.cashBattle?.currentUser || contest.cashBattle?.scheduled || joined * 100 >= totalSize * ENOUGH;
  const isKnown = mode === 'userCreated' ? canStart : canStart || isSettled;
  return isKnown && rewards.current.length > 0 ? rewards.current : undefined;
}
