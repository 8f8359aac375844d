import { expect, type Page } from './app.ts';
import { moveShow } from './moveShow.ts';
import { key } from './player.ts';
import { round, test } from './playTogether.ts';
import { puzzleInSight, rightKey, waitForScore } from './puzzles.ts';

test.use({ viewport: { width: 640, height: 360 } });

const CONSOLATION = "Don't Stress, next round is yours!";

/** Notes whether it was ever on the page. */
const watchFor = (page: Page, words: string) =>
  page.evaluate((words) => {
    const look = () => {
      if (document.body.textContent!.replace('’', "'").includes(words))
        Object.assign(window, { wasSeen: true });
      requestAnimationFrame(look);
    };
    look();
  }, words);
const wasSeen = (page: Page) => page.evaluate(() => 'wasSeen' in window);

/** The browser keeps an open stream when its network is cut, so what comes meanwhile is thrown away here. */
const loseNewsOffline = (page: Page) =>
  page.addInitScript(() => {
    const add = EventSource.prototype.addEventListener;
    EventSource.prototype.addEventListener = function (topic: string, listener: unknown) {
      const take = listener as (event: Event) => void;
      add.call(this, topic, (event) => navigator.onLine && take(event));
      if (topic === 'open') window.addEventListener('online', take);
    };
  });

for (const [when, scoresS] of [
  ['while the scores stand', 120],
  ['in the next round', 15],
] as const)
  test(`who wins a round without a network is told so, if it is back ${when}`, async ({
    page,
    address,
    sandbox,
    playTogether,
  }) => {
    await loseNewsOffline(page);
    const { id } = await playTogether({
      gameIds: ['colorClash', 'numberFinder', 'pikPick'],
      rounds: [round(8, 60, scoresS, 40), round(8, 60, 120), round(8, 60, 20, 30)],
    });
    await expect(page.getByLabel('Score: 0', { exact: true })).toBeVisible();
    await watchFor(page, CONSOLATION);
    for (const points of [1, 3]) {
      await key(page, rightKey.colorClash!(await puzzleInSight(page))).tap();
      await waitForScore(page, points);
    }
    await moveShow(sandbox, id, 60);
    // Without a network the phone would not hear of the new time.
    await expect(page.getByRole('time')).toHaveText(/^\d\b/);
    const ownRow = page.locator('li[aria-current]');
    await page.context().setOffline(true);
    await expect(ownRow).toBeVisible();
    await expect(ownRow.getByLabel('The results are waiting for the network')).toBeVisible();
    await page.waitForTimeout(10_000);
    await page.context().setOffline(false);

    const film = page.getByRole('status').filter({ hasText: 'Congratulations, You won!' });
    if (scoresS === 15) {
      await expect(page.getByRole('heading', { name: /^Round 2/ })).toBeVisible();
      await expect(film).toHaveCount(0);
      // Shortly before its end: to a phone that comes late nothing is played.
      await moveShow(sandbox, id, 8 + 60 + scoresS + 8 + 58);
    }
    await expect(film).toContainText(/ROUND 1.*₹40/);
    // So the film still stands after the reload, however long that takes.
    const pausedAt = new Date(await (await fetch(`${address}/sandbox/time`)).json()).toISOString();
    await sandbox.control('mergeDocument', { key: `twist/tournaments/${id}`, data: { pausedAt } });
    await expect(page.getByText('WINNINGS', { exact: true })).toBeVisible();
    await expect
      .poll(() => sandbox.sink<{ file: string }>('audio'))
      .toContainEqual(expect.objectContaining({ file: expect.stringContaining('crowning') }));
    expect(await wasSeen(page)).toBe(false);
    await page.reload();
    await expect(film).toContainText('₹40');
  });
