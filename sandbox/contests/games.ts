import type { Account } from '../accounts/account.ts';
import { type Foul, foulOf } from '../fairPlay/fouls.ts';
import { chance } from './chance.ts';
import type { Contest, Player } from './contest.ts';

/** How often the points change. */
export const POINTS_MOVE_EVERY_MS = 3000;
/** How many games each player plays in a contest, whatever its length. */
const GAMES_PER_PLAYER = 8;
const POINTS_FOR_A_KILL = 4;
const LAST_PLACE_WITH_POINTS = 10;
const CANCELLED = 'The results could not be read';
/** Not every game of a cheat shows how they do it. */
const showsFoul = ({ reason }: Foul, round: number) =>
  reason === 'head_start' ? round === 0 : round % 3 === 1;
const HEAD_START_MS = 4 * 60_000;

interface GamePicture {
  readonly id: string;
  readonly at: number;
  /** How many kills the player had when the picture was taken. */
  readonly kills: number;
  readonly isResult: boolean;
}

/** One game of a player at a given time. */
export interface PlayedGame {
  readonly id: string;
  readonly startsAt: number;
  readonly endsAt: number;
  readonly isOver: boolean;
  readonly kills: number;
  /** Null until the game is over. */
  readonly position: number | null;
  readonly points: number;
  /** Why the game does not count. Null: it counts. */
  readonly cancelled: string | null;
  /** How the player cheats in this game. Its pictures show it even before it is found out. */
  readonly foul?: Foul | undefined;
}

/** A game as a command gives it. */
export interface GivenGame {
  readonly points: number;
  readonly kills?: number;
  readonly position?: number;
  readonly cancelled?: string | null;
}

const idOf = ({ id }: Contest, { id: userID }: Account, name: string | number) => `${id}_${userID}_${name}`;

/**
 * All games that a player has begun in a contest, oldest first. They are computed from the time and the player's
 * skill.
 */
export function gamesOf(contest: Contest, player: Player, now: number): readonly PlayedGame[] {
  const games = player.games ?? generated(contest, player, now);
  return player.extraGame
    ? [...games, player.extraGame].sort((one, other) => one.endsAt - other.endsAt)
    : games;
}

function generated(
  contest: Contest,
  { account, skill, disqualification }: Player,
  now: number,
): PlayedGame[] {
  const cheat = foulOf(contest, account);
  const { startsAt, endsAt } = contest;
  const length = (endsAt - startsAt) / GAMES_PER_PLAYER;
  const beats = Math.floor((now - startsAt) / POINTS_MOVE_EVERY_MS);
  const played = now < endsAt ? Math.max(0, beats * POINTS_MOVE_EVERY_MS) : endsAt - startsAt;
  return Array.from({ length: Math.min(GAMES_PER_PLAYER, Math.ceil(played / length)) }, (_, round) => {
    const id = idOf(contest, account, round + 1);
    const start = startsAt + round * length;
    const share = Math.min(1, (played - round * length) / length);
    const isOver = share === 1;
    const strength = 0.7 * skill + 0.3 * chance(id);
    const kills = Math.ceil(share * (1 + 9 * strength));
    const foul = cheat && showsFoul(cheat, round) ? cheat : undefined;
    const position = isOver ? 1 + Math.floor(60 * (1 - strength) ** 2) : null;
    return {
      id,
      startsAt: foul?.reason === 'head_start' ? startsAt - HEAD_START_MS : start,
      endsAt: start + length,
      isOver,
      kills,
      position,
      points: kills * POINTS_FOR_A_KILL + placePoints(position),
      cancelled:
        foul && disqualification ? foul.description : chance(`${id} counts`) < 1 / 15 ? CANCELLED : null,
      foul,
    };
  });
}

/** A finished game with the figures of a command. */
export function givenGame(
  contest: Contest,
  account: Account,
  { points, kills = 0, position, cancelled = null }: GivenGame,
  name: string,
  endsAt: number,
): PlayedGame {
  const startsAt = endsAt - (contest.endsAt - contest.startsAt) / GAMES_PER_PLAYER;
  const id = idOf(contest, account, name);
  return { id, startsAt, endsAt, isOver: true, kills, position: position ?? null, points, cancelled };
}

/** Finished games with the figures of a command, spread over the time until now. */
export function givenGames(contest: Contest, account: Account, games: readonly GivenGame[], now: number) {
  const startsAt = Math.min(contest.startsAt, now);
  const played = Math.min(contest.endsAt, now) - startsAt;
  return games.map((game, place) =>
    givenGame(contest, account, game, `given${place + 1}`, startsAt + ((place + 1) / games.length) * played),
  );
}

const placePoints = (position: number | null) =>
  position === null || position > LAST_PLACE_WITH_POINTS ? 0 : 14 - position;

/** The screenshots of a finished game: one for each kill, and one of the results. */
export function picturesOf({ id, startsAt, endsAt, isOver, kills }: PlayedGame): GamePicture[] {
  if (!isOver) return [];
  return Array.from({ length: kills + 1 }, (_, shot) => ({
    id: `${id}_${shot + 1}`,
    at: startsAt + ((shot + 1) / (kills + 1)) * (endsAt - startsAt),
    kills: Math.min(shot + 1, kills),
    isResult: shot === kills,
  }));
}

/** The last position that counts as a top place on a map. */
const topPlaceOn = (map: string | null): number => ({ nusa: 3, livik: 5 })[map ?? ''] ?? 10;

export interface GameSum {
  readonly points: number;
  readonly kills: number;
  readonly topTens: number;
  readonly topOnes: number;
  /** How many games were begun, and how many of them do not count. */
  readonly games: number;
  readonly cancelledGames: number;
  /** The points of the games that do not count. */
  readonly deducted: number;
}

/** What a row of the leaderboard says: the sum of the games that count. */
export function sumOf(games: readonly PlayedGame[], map: string | null): GameSum {
  const valid = games.filter(({ cancelled }) => cancelled === null);
  const cancelled = games.filter(({ cancelled }) => cancelled !== null);
  const sum = (list: readonly PlayedGame[], of: 'points' | 'kills') =>
    list.reduce((all, game) => all + game[of], 0);
  const upTo = (place: number) =>
    valid.filter(({ position }) => position !== null && position >= 1 && position <= place).length;
  return {
    points: sum(valid, 'points'),
    kills: sum(valid, 'kills'),
    topOnes: upTo(1),
    topTens: upTo(topPlaceOn(map)),
    games: games.length,
    cancelledGames: cancelled.length,
    deducted: sum(cancelled, 'points'),
  };
}
