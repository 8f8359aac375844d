/*
 * Checks that the leaderboard, the list of games and the pictures tell the same story, although
 * each is computed when asked for. Each test builds its own world, moves its clock where needed
 * and reads through the code that answers real requests.
 */
import { afterEach, expect, test } from 'vitest';
import { testWorld } from '../testWorld.ts';
import { gamesOf, picturesOf } from './games.ts';
import { guardianImage } from './guardianImage.ts';
import { contestsPart } from './part.ts';
import { contestID } from './plans.ts';
import { contestFor } from './view.ts';

/**
 * Held outside the tests so that afterEach can end the changes of whichever world was used last.
 */
let given = testWorld();
afterEach(() => {
  given.world.changes.end();
});

test('at every moment a row of the leaderboard is the sum of the games that count', () => {
  given = testWorld();
  const { world, rich, pass } = given;
  const contest = world.contests.get(contestID('quick'));
  const cancelled = [];
  // 23 steps of 4 s make 92 s in all. The points move every 3 s, so the checks fall at different
  // places within a beat.
  for (let second = 0; second < 90; second += 4) {
    pass(4);
    for (const row of contestFor(world, contest, rich).cachedLeaderboardRange()) {
      const asked = { cashbattleID: contest.id, userID: row.userID };
      const answer = contestsPart.queries?.getCashBattleUser?.(asked, { world, phone: '', viewer: rich });
      const { gameSessionsv3: games } = answer as {
        gameSessionsv3: { data: { invalidated: boolean; points: number } }[];
      };
      const valid = games.filter(({ data }) => !data.invalidated);
      cancelled.push(...games.filter(({ data }) => data.invalidated));
      expect([row.battlePoints, row.gameSessionCount, row.invalidatedGameSessionCount]).toEqual([
        valid.reduce((sum, { data }) => sum + data.points, 0),
        games.length,
        games.length - valid.length,
      ]);
    }
  }
  // Without a cancelled game on the way, the comparison above would prove nothing about leaving
  // them out.
  expect(cancelled.length).toBeGreaterThan(0);
  const games = [...contest.players.values()].flatMap((player) => gamesOf(contest, player, world.now()));
  expect(games.every(({ isOver }) => isOver)).toBe(true);
});

test('a picture is there under the id that a game has given it, and under no other', () => {
  given = testWorld();
  const { world } = given;
  const contest = world.contests.get(contestID('lost'));
  const [player] = contest.players.values();
  const [game] = gamesOf(contest, player!, world.now());
  const ask = (id: string) =>
    guardianImage(new Request(`http://sandbox/guardian_image?checksum=${id}`), world).status;
  const ids = picturesOf(game!).map(({ id }) => id);
  expect(ids.length).toBe(game!.kills + 1);
  expect(ids.map(ask)).toEqual(ids.map(() => 200));
  // The added 0 turns picture 1 into picture 10, which is missing as long as the game has fewer
  // than 10 pictures.
  expect([`${ids[0]}0`, 'abc', ''].map(ask)).toEqual([404, 404, 404]);
});
