import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { add, larger, multiply, NO_MONEY, type Paise } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { admitsPlayers } from './mayJoin.ts';
import { hasBegun } from './phases.ts';

type Splits = readonly CashBattleRewardSplit[];

/** Everything that a table of prizes pays: 1-1: 500 and 2-5: 100 give 900. */
export const sumOf = (splits: Splits): Paise =>
  add(...splits.map(({ minRank, maxRank, cashReward }) => multiply(cashReward, maxRank - minRank + 1)));

const largestOf = (splits: Splits): Paise =>
  splits.reduce((largest, { cashReward }) => larger(largest, cashReward), NO_MONEY);

/** Whether it has begun, and no player can raise its prizes any more. */
export const arePrizesFinal = (contest: Contest): boolean => hasBegun(contest) && !admitsPlayers(contest);

/** The prizes that all screens name: those of a full contest while players can join, and then what is paid. */
export const prizesOf = (contest: Contest): Splits =>
  arePrizesFinal(contest) ? contest.prizes.current : contest.prizes.max;

export const firstPrize = (contest: Contest): Paise => largestOf(prizesOf(contest));

/** What all prizes are together. */
export const prizePool = (contest: Contest): Paise => sumOf(prizesOf(contest));

/** No money for a rank without a prize, nor for -1, which stands for no rank. */
export const prizeOfRank = (splits: Splits, rank: number): Paise =>
  splits.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.cashReward ?? NO_MONEY;

/** What the viewer has won in a finished contest: the sum that was booked, or until then the prize of their rank. */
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
export function firstRanks(contest: Contest): string {
  const [first] = prizesOf(contest);
  return first ? rankText(first) : '1';
}
