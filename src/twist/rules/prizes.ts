import { fromRupees, multiply, NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import type { TwistRankReward, TwistRoundConfig, TwistTournamentConfig } from '../records.ts';

type Prizes = Pick<TwistRoundConfig, 'rankRewardInfo'>;

const placesOf = ({ minRank, maxRank }: TwistRankReward) => maxRank - minRank + 1;

/** How many places of a round win something. */
export const roundWinnerCount = ({ rankRewardInfo }: Prizes): number =>
  rankRewardInfo.reduce((sum, reward) => sum + placesOf(reward), 0);

/** The last place with a prize, or 0 without prizes. Places before it may have none. */
export const lastPaidPlace = ({ rankRewardInfo }: Prizes): number =>
  Math.max(0, ...rankRewardInfo.map(({ maxRank }) => maxRank));

/** The prize of a place. If several rewards name it, the first one counts. */
export const rewardForRank = ({ rankRewardInfo }: Prizes, rank: number): Paise =>
  rankRewardInfo.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.amount ?? NO_MONEY;

/** The sum of all rounds' prizes for this number of players, in whole rupees. */
export function prizePoolOf(
  { prizePoolConfig, minPlayersToStart, entryFee }: TwistTournamentConfig,
  playerCount: number,
): Paise {
  const { guaranteedMinPlayers, takeRatePercentage } = prizePoolConfig;
  const paying = Math.max(guaranteedMinPlayers, minPlayersToStart, playerCount);
  return fromRupees(Math.floor(toRupees(multiply(entryFee, paying * (1 - takeRatePercentage)))));
}
