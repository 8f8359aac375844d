import { type Contest, isWaiting, type Player } from './contest.ts';
import { type GameSum, gamesOf, sumOf } from './games.ts';
import { prizesFor, rewardOf } from './prizes.ts';

export interface Standing extends GameSum {
  readonly player: Player;
  readonly rank: number;
  /** Rupees that the player would win: nothing without a point. */
  readonly reward: number;
}

/** The leaderboard at a time, by the sum of each player's games. Of equal players the first who joined is ahead. */
export function standings(contest: Contest, now: number): Standing[] {
  if (isWaiting(contest.state)) return [];
  const prizes = prizesFor(contest.plan, contest.players.size);
  return [...contest.players.values()]
    .map((player) => ({ player, ...sumOf(gamesOf(contest, player, now), contest.plan.map) }))
    .sort(
      (a, b) =>
        Number(Boolean(a.player.disqualification)) - Number(Boolean(b.player.disqualification)) ||
        b.points - a.points,
    )
    .map((score, place) => ({
      ...score,
      rank: place + 1,
      reward: score.player.disqualification || score.points === 0 ? 0 : rewardOf(prizes, place + 1),
    }));
}
