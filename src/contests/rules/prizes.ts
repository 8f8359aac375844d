import type { CashBattleRewardSplit, CashBattleRewards } from '../../models/contestConfig.ts';
import { add, larger, multiply, NO_MONEY, type Paise } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { hasBegun } from './phases.ts';

type Splits = readonly CashBattleRewardSplit[];

/** Everything that a table of prizes pays: 1-1: 500 and 2-5: 100 give 900. */
export const sumOf = (splits: Splits): Paise =>
  add(...splits.map(({ minRank, maxRank, cashReward }) => multiply(cashReward, maxRank - minRank + 1)));

const largestOf = (splits: Splits): Paise =>
  splits.reduce((largest, { cashReward }) => larger(largest, cashReward), NO_MONEY);

/** The prize pool of a full contest. */
export const maxPrizePool = ({ max }: CashBattleRewards): Paise => sumOf(max);

/** The first prize of a full contest. */
export const topMaxPrize = ({ max }: CashBattleRewards): Paise => largestOf(max);

/** The first prize: that of a full contest while players join, that for the players who are there once it has begun. */
export const firstPrize = (contest: Contest): Paise =>
  hasBegun(contest) ? largestOf(contest.prizes.current) : topMaxPrize(contest.prizes);

/** What all prizes are together. A contest of the house shows those of a full one also once it has begun. */
export const prizePool = (contest: Contest): Paise =>
  contest.mode === 'userCreated' && hasBegun(contest)
    ? sumOf(contest.prizes.current)
    : maxPrizePool(contest.prizes);

/** No money for a rank without a prize, nor for -1, which stands for no rank. */
export const prizeOfRank = (splits: Splits, rank: number): Paise =>
  splits.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.cashReward ?? NO_MONEY;

/** What the viewer has won in a finished contest: the sum that was booked, or until then the prize of his rank. */
export function amountWon({ entry, prizes }: Contest): Paise {
  if (!entry) return NO_MONEY;
  const isOut = entry.dqData !== null || entry.battlePoints < 1;
  return entry.cashReward ?? (isOut ? NO_MONEY : prizeOfRank(prizes.current, entry.rank));
}

/** Whether the viewer has won a finished contest. Practice has no losers. */
export const hasWon = (contest: Contest): boolean => amountWon(contest) > NO_MONEY || contest.isPractice;

/** Whether the viewer gets a fee back when the contest is cancelled. Practice costs nothing. */
export const hasPaid = ({ entry, fee }: Contest): boolean => entry !== null && fee.taken > NO_MONEY;

/** What the viewer would win if the contest ended now. Without a point there is no prize. */
export const amountInSight = ({ entry }: Contest): Paise =>
  entry?.battlePoints ? entry.estCashReward : NO_MONEY;

/** "1" or "4-10". */
export const rankText = ({ minRank, maxRank }: CashBattleRewardSplit): string =>
  minRank === maxRank ? `${minRank}` : `${minRank}-${maxRank}`;

/** The ranks that the first line of the table pays. */
export const firstRanks = ({ max: [first] }: CashBattleRewards): string => (first ? rankText(first) : '1');
