/*
 * Plays shows of quick puzzles by touch and checks points, the order of puzzles and the loading of
 * pictures. The first kind of test runs once for each half of the games: it reads the puzzle in
 * sight, finds the right key through rightKey and touches it while a second finger rests. The
 * other test lets two phones answer the same show and compares what they saw. In both, moveShow
 * carries the show on after each game, so the next score of 0 belongs to the next round.
 */
import type { Request } from '@playwright/test';
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page } from './app.ts';
import { moveShow } from './moveShow.ts';
import { joinShow } from './player.ts';
import { FEE, LIST, round, test } from './playTogether.ts';
import { keysInSight, puzzleInSight, rightKey, waitForScore } from './puzzles.ts';

test.use({ viewport: { width: 640, height: 360 } });

// `liveTournament.spec.ts` plays "colorClash".
const games = Object.keys(rightKey).filter((game) => game !== 'colorClash');
/**
 * The first four games make one show and the rest another, and each list becomes a test of its
 * own.
 */
const shows = [games.slice(0, 4), games.slice(4)];

/** One finger rests beside the keys while another one touches a key at its very edge. */
async function twoThumbs(page: Page) {
  // Playwright's own tap uses a single finger, so the two touch points are sent over the DevTools
  // protocol.
  const session = await page.context().newCDPSession(page);
  const resting = { x: 8, y: 200, id: 0 };
  const send = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number; id: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', resting);
  return {
    async touch(place: number) {
      const { x, y, height } = (await keysInSight(page).nth(place).boundingBox())!;
      // One pixel inside the left edge and halfway down: a key at x 100, y 50 and 40 high is
      // touched at 101, 70.
      const touching = { x: x + 1, y: y + height / 2, id: 1 };
      await send('touchStart', resting, touching);
      await send('touchEnd', touching);
    },
    lift: () => send('touchEnd', resting),
  };
}

/** Answers so many times, and gives the puzzles that were seen. One answer may be wrong. */
async function play(page: Page, game: string, answers: number, wrong = -1): Promise<string[]> {
  const seen: string[] = [];
  for (let answer = 0; answer < answers; answer++) {
    const puzzle = await puzzleInSight(page);
    const { keys } = puzzle;
    const name = rightKey[game]!(puzzle);
    seen.push(`${name} among ${keys}`);
    const score = await page.getByLabel(/^Score: /).getAttribute('aria-label');
    // The wrong key is the right one's neighbour, and the remainder wraps past the end: with four
    // keys and the right one at 3, (3 + 1) % 4 touches 0.
    await keysInSight(page)
      .nth((keys.indexOf(name) + (answer === wrong ? 1 : 0)) % keys.length)
      .tap();
    // The old score has to disappear first, or the next turn could read the puzzle that was just
    // answered.
    await expect(page.getByLabel(score!, { exact: true })).toHaveCount(0);
  }
  // A number that was not found is asked for again.
  return seen.filter((puzzle, place) => puzzle !== seen[place - 1]);
}

/** The pictures of pages, which lie in folders, are fetched while nobody waits: on a busy machine, as late as now. */
const isOfPuzzle = (request: Request) =>
  request.resourceType() === 'image' && !/\/assets\/\w+\//.test(request.url());

for (const games of shows)
  test(`five right answers give 24 points and a wrong one takes one: ${games.join(', ')}`, async ({
    page,
    sandbox,
    openAs,
  }) => {
    const { id } = await sandbox.control<{ id: string }>('openTwist', {
      bots: 4,
      kickOffWaitTimeInSeconds: 2,
      entryFee: FEE,
      gameIds: games,
      rounds: games.map(() => round(2, 57, 1)),
    });
    await openAs(KABIR, LIST);
    await joinShow(page, FEE);

    for (const [place, game] of games.entries()) {
      await test.step(game, async () => {
        await expect(page.getByLabel('Score: 0', { exact: true })).toBeVisible({ timeout: 40_000 });
        const asked: string[] = [];
        // Listening starts once the score of 0 is in sight, so only pictures fetched during play
        // are counted.
        page.on('request', (request) => isOfPuzzle(request) && asked.push(request.url()));
        const thumbs = await twoThumbs(page);
        // Five right answers add 1, 2, 4, 7 and 10, which makes 24. The last answer is wrong on
        // purpose and leaves 23.
        for (const points of [1, 3, 7, 14, 24, 23]) {
          const puzzle = await puzzleInSight(page);
          const right = puzzle.keys.indexOf(rightKey[game]!(puzzle));
          await thumbs.touch(points === 23 ? (right + 1) % puzzle.keys.length : right);
          await waitForScore(page, points);
        }
        await thumbs.lift();
        expect(asked).toEqual([]);
        await moveShow(sandbox, id, (place + 1) * 60);
      });
    }
  });

test('two phones get the same puzzles though one answers wrongly, and a reload goes on with the next one', async ({
  page,
  sandbox,
  playTogether,
}) => {
  const games = ['pikPick', 'numberFinder'];
  const { id, other } = await playTogether({ gameIds: games, rounds: games.map(() => round(4, 54, 2)) });
  for (const [place, game] of games.entries()) {
    for (const phone of [page, other])
      await expect(phone.getByLabel('Score: 0', { exact: true })).toBeVisible({ timeout: 40_000 });
    // The first phone answers eight puzzles, enough to cover all that the second one sees before
    // and after its reload. The second phone gets its second answer wrong.
    const [whole, half] = await Promise.all([play(page, game, 8), play(other, game, 4, 1)]);
    // The one that is in sight is not shown again.
    await puzzleInSight(other);
    await other.reload();
    await expect(other.getByLabel(/^Score: /)).toBeVisible();
    const rest = await play(other, game, 2);
    // With four puzzles in half, the phone saw 0 to 3, had 4 in sight when it was reloaded, and
    // must go on with 5 and 6.
    expect([...half, ...rest]).toEqual([
      ...whole.slice(0, half.length),
      ...whole.slice(half.length + 1, half.length + 3),
    ]);
    await moveShow(sandbox, id, (place + 1) * 60);
  }
});
