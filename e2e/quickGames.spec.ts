import { expect, type Page, test } from './app.ts';
import { keysInSight, puzzleInSight, rightKey } from './puzzles.ts';

test.use({ viewport: { width: 640, height: 360 } });

const KABIR = '+919000000001';
const shows = [
  ['whatTheColor', 'cubyCounty', 'wrongMath', 'numberFinder'],
  ['sameOrNot', 'findTheFraud', 'pikPick'],
];

/** One finger rests beside the keys while another one touches a key at its very edge, where a gap may seem to be. */
async function twoThumbs(page: Page) {
  const session = await page.context().newCDPSession(page);
  const resting = { x: 8, y: 200, id: 0 };
  const send = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number; id: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', resting);
  return {
    async touch(place: number) {
      const { x, y, height } = (await keysInSight(page).nth(place).boundingBox())!;
      const touching = { x: x + 1, y: y + height / 2, id: 1 };
      await send('touchStart', resting, touching);
      await send('touchEnd', touching);
    },
    lift: () => send('touchEnd', resting),
  };
}

for (const games of shows)
  test(`five right answers give 24 points and a wrong one takes one: ${games.join(', ')}`, async ({
    page,
    sandbox,
    openAs,
  }) => {
    await sandbox.control('openTwist', {
      bots: 4,
      kickOffWaitTimeInSeconds: 2,
      gameIds: games,
      rounds: games.map(() => ({
        gameRevealTimeInSeconds: 2,
        playTimeInSeconds: 10,
        leaderboardTimeInSeconds: 1,
        rankRewardInfo: [{ minRank: 99, maxRank: 99, amount: 1 }],
      })),
    });
    await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
    // The show of this journey comes last, once all are listed.
    await page.waitForTimeout(2000);
    await page.getByRole('button', { name: 'Join for ₹10', exact: true }).last().click();
    await page.getByRole('dialog').getByRole('button', { name: 'Join' }).click();

    for (const game of games) {
      await test.step(game, async () => {
        const score = (points: number) => page.getByLabel(`Score: ${points}`, { exact: true });
        await expect(score(0)).toBeVisible({ timeout: 40_000 });
        const asked: string[] = [];
        page.on('request', (request) => request.resourceType() === 'image' && asked.push(request.url()));
        const thumbs = await twoThumbs(page);
        for (const points of [1, 3, 7, 14, 24, 23]) {
          const puzzle = await puzzleInSight(page);
          const right = puzzle.keys.indexOf(rightKey[game]!(puzzle));
          await thumbs.touch(points === 23 ? (right + 1) % puzzle.keys.length : right);
          await expect(score(points)).toBeVisible();
        }
        await thumbs.lift();
        expect(asked).toEqual([]);
      });
    }
  });
