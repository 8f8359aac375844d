import type { Account } from '../accounts/account.ts';
import { chance } from '../contests/chance.ts';
import type { Contest } from '../contests/contest.ts';

/** A reason for which players are reported and disqualified. */
export interface Foul {
  /** The name in the list that players choose from. */
  readonly slug: string;
  readonly reason: string;
  /** The name in the team's decision. */
  readonly finding: string;
  readonly description: string;
}

export const fouls = [
  {
    slug: 'Head start',
    reason: 'head_start',
    finding: 'head_start',
    description: 'Started playing before the tournament went live',
  },
  {
    slug: 'Hacking',
    reason: 'hacking',
    finding: 'in_game_cheats',
    description: 'Used unfair means in the game',
  },
  {
    slug: 'Fake gameplay',
    reason: 'fake_game_play',
    finding: 'playing_highlights',
    description: 'Earned points without playing',
  },
  {
    slug: 'Wrong map',
    reason: 'wrong_contest_map',
    finding: 'unranked_mode',
    description: 'Played on another map than the tournament’s',
  },
  {
    slug: 'De-ranking',
    reason: 'de_ranking',
    finding: 'derank_via_early_exit',
    description: 'Left games early to fall in rank',
  },
  { slug: 'Wrong rank', reason: 'wrong_rank', finding: 'wrong_tier', description: 'Played in another tier' },
  {
    slug: 'Friends lobby',
    reason: 'friends_lobby',
    finding: 'playing_with_friends',
    description: 'Played against friends in the same lobby',
  },
] as const satisfies readonly Foul[];

const foulFor = (reason: (typeof fouls)[number]['reason']): Foul =>
  fouls.find((foul) => foul.reason === reason) as Foul;

/** Those that the pictures of a game can show. */
const VISIBLE = [foulFor('head_start'), foulFor('wrong_contest_map'), foulFor('friends_lobby')] as const;

const LEAST_PLAYERS = 20;
const ONE_OF = 12;

/** How a bot cheats in a contest. Most bots do not, and in small contests none does. */
export function foulOf({ id, players }: Contest, account: Account): Foul | undefined {
  if (account.phoneNumber !== null || players.size < LEAST_PLAYERS) return undefined;
  // Bots join in the order of their ids, so each large contest has some that cheat.
  const first = Math.floor(chance(id) * ONE_OF);
  if (Number(account.id) % ONE_OF !== first) return undefined;
  return VISIBLE[Math.floor(chance(`${id} ${account.id} cheats`) * VISIBLE.length)];
}
