/*
 * Draws the picture that belongs to a game's picture id. Nothing is looked up in a store: the
 * contest and player named in the id lead to the player's games, which are computed again to find
 * the picture.
 */
import { shot } from '../../art/hand/contest/shots.mjs';
import type { World } from '../world.ts';
import { chance } from './chance.ts';
import { gamesOf, picturesOf } from './games.ts';

const PEOPLE = ['ravi', 'meera', 'kabir', 'zoya', 'jaspal', 'lata', 'dev', 'isha', 'joseph', 'arun'] as const;
const HIDES = {
  erangel: ['bush', 'trunk', 'crate'],
  livik: ['bush', 'crate', 'snowman'],
  nusa: ['trunk', 'crate', 'cactus'],
} as const;

/**
 * No map may stand for itself here, or a game on the wrong map would look right.
 */
const ELSEWHERE = { erangel: 'nusa', livik: 'erangel', nusa: 'livik' } as const;

const isKnown = (map: string | null): map is keyof typeof HIDES => map !== null && Object.hasOwn(HIDES, map);

/** The picture of a game under the id that the game has given it. */
export function guardianImage(request: Request, world: World): Response {
  // An id reads contest, user, game and shot, joined by underscores. The first two find the
  // player; the whole id must then match.
  const id = new URL(request.url).searchParams.get('checksum') ?? '';
  const [contestID = '', userID = ''] = id.split('_');
  const contest = world.contests.find(contestID);
  const player = contest?.players.get(userID);
  const games = contest && player ? gamesOf(contest, player, world.now()) : [];
  const game = games.find((one) => picturesOf(one).some((picture) => picture.id === id));
  const picture = game && picturesOf(game).find((one) => one.id === id);
  if (!contest || !game || !picture) return new Response('Not found', { status: 404 });

  const ownMap = isKnown(contest.plan.map) ? contest.plan.map : 'erangel';
  const { reason } = game.foul ?? {};
  const map = reason === 'wrong_contest_map' ? ELSEWHERE[ownMap] : ownMap;
  // The word in why keeps the draws for one picture apart.
  const oneOf = <T>(all: readonly T[], why: string): T => all[Math.floor(chance(id + why) * all.length)] as T;
  const drawing = picture.isResult
    ? shot({ rank: game.position ?? 0 })
    : shot({
        map,
        hides: oneOf(HIDES[map], 'hides'),
        who: reason === 'friends_lobby' ? PEOPLE[0] : oneOf(PEOPLE, 'who'),
        x: 60 + chance(id) * 220,
      });
  return new Response(drawing, { headers: { 'content-type': 'image/svg+xml' } });
}
