import type { Account } from '../accounts/account.ts';
import { type Foul, foulOf } from '../fairPlay/fouls.ts';
import { chance } from './chance.ts';
import type { Contest, Player } from './contest.ts';

/** Points move this often. */
export const POINTS_MOVE_EVERY_MS = 3000;
/** A contest has room for so many games of each player, however long it runs. */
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
  /** How many had been shot when it was taken. */
  readonly kills: number;
  readonly isResult: boolean;
}

/** One game of a player, as it stands at a time. */
export interface PlayedGame {
  readonly id: string;
  readonly startsAt: number;
  readonly endsAt: number;
  readonly isOver: boolean;
  readonly kills: number;
  /** Null until the game is over. */
  readonly position: number | null;
  readonly points: number;
  /** Why it does not count. */
  readonly cancelled: string | null;
  /** What its pictures show, found out or not. */
  readonly foul?: Foul | undefined;
}

/** What a command tells of a game. */
export interface GivenGame {
  readonly points: number;
  readonly kills?: number;
  readonly position?: number;
  readonly cancelled?: string | null;
}

const idOf = ({ id }: Contest, { id: userID }: Account, name: string | number) => `${id}_${userID}_${name}`;

/** All games that a player has begun in a contest, oldest first. Nobody plays: they follow from the time and the skill. */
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

/** A game that is over by now, as a command wants it. */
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

/** As if they had been played one after the other until now. */
export function givenGames(contest: Contest, account: Account, games: readonly GivenGame[], now: number) {
  const startsAt = Math.min(contest.startsAt, now);
  const played = Math.min(contest.endsAt, now) - startsAt;
  return games.map((game, place) =>
    givenGame(contest, account, game, `given${place + 1}`, startsAt + ((place + 1) / games.length) * played),
  );
}

const placePoints = (position: number | null) =>
  position === null || position > LAST_PLACE_WITH_POINTS ? 0 : 14 - position;

/** What the phone has seen of a game: each kill, and the list of results. It comes when the game is over. */
export function picturesOf({ id, startsAt, endsAt, isOver, kills }: PlayedGame): GamePicture[] {
  if (!isOver) return [];
  return Array.from({ length: kills + 1 }, (_, shot) => ({
    id: `${id}_${shot + 1}`,
    at: startsAt + ((shot + 1) / (kills + 1)) * (endsAt - startsAt),
    kills: Math.min(shot + 1, kills),
    isResult: shot === kills,
  }));
}

/** From this place on a game counts as one of the top. */
const topPlaceOn = (map: string | null): number => ({ nusa: 3, livik: 5 })[map ?? ''] ?? 10;

export interface GameSum {
  readonly points: number;
  readonly kills: number;
  readonly topTens: number;
  readonly topOnes: number;
  /** All that were begun, and those of them that do not count. */
  readonly games: number;
  readonly cancelledGames: number;
  /** The points of those. */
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
