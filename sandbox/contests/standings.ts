import { type Contest, isWaiting, type Player } from './contest.ts';
import { prizesFor, rewardOf } from './prizes.ts';

/** Points move this often. */
export const BEAT = 3000;

export interface Standing {
  readonly player: Player;
  readonly rank: number;
  readonly points: number;
  readonly kills: number;
  readonly topTens: number;
  readonly topOnes: number;
  /** Rupees that the rank would win. */
  readonly reward: number;
}

/**
 * Who stands where at a time. Nobody scores: how far a player has come follows from the time and their skill. Of
 * equals, whoever joined first stands first.
 */
export function standings(contest: Contest, now: number): Standing[] {
  if (isWaiting(contest.state)) return [];
  const prizes = prizesFor(contest.plan, contest.players.size);
  return [...contest.players.values()]
    .map((player) => ({ player, ...scoreOf(contest, player, now) }))
    .sort(
      (a, b) =>
        Number(Boolean(a.player.disqualification)) - Number(Boolean(b.player.disqualification)) ||
        b.points - a.points,
    )
    .map((score, place) => ({
      ...score,
      rank: place + 1,
      reward: score.player.disqualification ? 0 : rewardOf(prizes, place + 1),
    }));
}

function scoreOf({ startsAt, endsAt }: Contest, { skill, points }: Player, now: number) {
  const played = Math.max(0, Math.floor((Math.min(now, endsAt) - startsAt) / BEAT) * BEAT);
  const reached = (played / (endsAt - startsAt)) * (0.2 + skill);
  const kills = Math.floor(reached * 40);
  return {
    kills,
    topTens: Math.floor(kills / 5),
    topOnes: Math.floor(kills / 17),
    points: points ?? Math.floor(reached * 700),
  };
}
