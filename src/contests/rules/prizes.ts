import type { CashBattle } from '../../models/cashBattle.ts';
import type { CashBattleRewardSplit, CashBattleRewards } from '../../models/contestConfig.ts';
import { type Contest, factsOf, isFilling } from './contestFacts.ts';

type Splits = readonly CashBattleRewardSplit[];

/** Everything that a table of prizes pays: 1-1: 500 and 2-5: 100 give 900. */
export const sumOf = (splits: Splits): number =>
  splits.reduce((sum, { minRank, maxRank, cashReward }) => sum + cashReward * (maxRank - minRank + 1), 0);

const largestOf = (splits: Splits): number =>
  splits.reduce((largest, { cashReward }) => Math.max(largest, cashReward), 0);

/** The prize pool of a full contest. */
export const maxPrizePool = ({ max }: CashBattleRewards): number => sumOf(max);

/** The first prize of a full contest. */
export const topMaxPrize = ({ max }: CashBattleRewards): number => largestOf(max);

/** What the best player gets: of a full contest while it fills, of the players who are there once it has begun. */
export function firstPrize(contest: Contest): number {
  const { rewards } = factsOf(contest);
  return isFilling(contest) ? topMaxPrize(rewards) : largestOf(rewards.current);
}

/** 0 for a rank that wins nothing, and for -1, which is no rank. */
export const prizeOfRank = (splits: Splits, rank: number): number =>
  splits.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.cashReward ?? 0;

/** What the viewer has won in a finished contest. */
export function amountWon({ currentUser, cashRewards }: CashBattle): number {
  if (!currentUser) return 0;
  return currentUser.cashReward ?? prizeOfRank(cashRewards.current, currentUser.rank);
}

/** What the viewer would win if the contest ended now. Without a point there is no prize. */
export const amountInSight = ({ currentUser }: CashBattle): number =>
  currentUser?.battlePoints ? currentUser.estCashReward : 0;

/** "1" or "4-10". */
export const rankText = ({ minRank, maxRank }: CashBattleRewardSplit): string =>
  minRank === maxRank ? `${minRank}` : `${minRank}-${maxRank}`;

/** The ranks that the first line of the table pays. */
export const firstRanks = ({ max: [first] }: CashBattleRewards): string => (first ? rankText(first) : '1');
