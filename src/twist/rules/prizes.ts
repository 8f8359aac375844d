import { NO_MONEY, type Paise } from '../../value/paise.ts';
import type { TwistRankReward, TwistRoundConfig } from '../records.ts';

type Prizes = Pick<TwistRoundConfig, 'rankRewardInfo'>;

const placesOf = ({ minRank, maxRank }: TwistRankReward) => maxRank - minRank + 1;

/** How many places of a round win something. */
export const roundWinnerCount = ({ rankRewardInfo }: Prizes): number =>
  rankRewardInfo.reduce((sum, reward) => sum + placesOf(reward), 0);

/** The first that names the place counts. */
export const rewardForRank = ({ rankRewardInfo }: Prizes, rank: number): Paise =>
  rankRewardInfo.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank)?.amount ?? NO_MONEY;
