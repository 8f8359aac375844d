import type { TwistRankReward, TwistRoundConfig, TwistTournamentConfig } from '../records.ts';

/** How long all rounds take together, in whole minutes. */
export const minutesOf = ({ rounds }: Pick<TwistTournamentConfig, 'rounds'>): number =>
  Math.floor(
    rounds.reduce(
      (sum, round) =>
        sum + round.gameRevealTimeInSeconds + round.playTimeInSeconds + round.leaderboardTimeInSeconds,
      0,
    ) / 60,
  );

/** A place on the podium, or several with the same prize. */
interface PodiumTile extends Pick<TwistRankReward, 'amount'> {
  readonly from: number;
  readonly to: number;
}

/** The first three places one by one, then the others in groups with the same prize. */
export function podiumOf({
  rankRewardInfo,
}: Pick<TwistRoundConfig, 'rankRewardInfo'>): readonly PodiumTile[] {
  const best = [1, 2, 3].flatMap((rank) => {
    const reward = rankRewardInfo.find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank);
    return reward ? [{ from: rank, to: rank, amount: reward.amount }] : [];
  });
  const others = rankRewardInfo
    .filter(({ maxRank }) => maxRank > 3)
    .map(({ minRank, maxRank, amount }) => ({ from: Math.max(4, minRank), to: maxRank, amount }));
  return [...best, ...others];
}
