import type { Page } from '@playwright/test';
import { type Sandbox, test } from '../e2e/app.ts';
import { clockAheadMs, droppedWhile, row, slowDown, tapToPaint } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 } });

const PHONE = '+919000000001';
const PLAYERS = 100;

/** Joins a show of a hundred players and gives its id. */
async function join(page: Page, sandbox: Sandbox, phases: readonly [number, number, number], rounds: number) {
  const [gameRevealTimeInSeconds, playTimeInSeconds, leaderboardTimeInSeconds] = phases;
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    bots: PLAYERS - 1,
    minPlayersToStart: PLAYERS,
    kickOffWaitTimeInSeconds: 1,
    entryFee: 11,
    gameIds: ['colorClash'],
    rounds: Array.from({ length: rounds }, () => ({
      gameRevealTimeInSeconds,
      playTimeInSeconds,
      leaderboardTimeInSeconds,
      rankRewardInfo: [{ minRank: 1, maxRank: 25, amount: 20 }],
    })),
  });
  await page.goto('/home/gameHome/quickTwistTournaments');
  await page.getByRole('button', { name: 'Join for ₹11', exact: true }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Join' }).tap();
  return `twist/tournaments/${id}`;
}

test('the table after a play', async ({ page, sandbox, openAs }) => {
  await openAs(PHONE, '/home');
  await slowDown(page);
  const aheadMs = await clockAheadMs(page);
  const show = await join(page, sandbox, [2, 3, 2], 6);
  let round = 0;
  await row('end of a play to the table of 100 players', 'ms', '< 100 ms', async () => {
    const shownAt = await page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          let wasGone = false;
          const look = () => {
            const isThere = document.querySelector('li[aria-current]') !== null;
            if (isThere && wasGone) return setTimeout(() => resolve(Date.now()));
            wasGone ||= !isThere;
            return requestAnimationFrame(look);
          };
          look();
        }),
    );
    const { startsAt } = await sandbox.control<{ startsAt: string }>('readDocument', { key: show });
    return shownAt + aheadMs - (Date.parse(startsAt) + 7000 * round++ + 5000);
  });
});

test('a table that changes', async ({ page, sandbox, openAs }) => {
  await openAs(PHONE, '/home');
  await slowDown(page);
  const show = await join(page, sandbox, [1, 2, 90], 1);
  await page.locator('li[aria-current]').waitFor({ timeout: 30_000 });
  const entries = await Promise.all(
    Array.from({ length: PLAYERS }, (_, place) => `${show}/leaderboard/round1/users/${1006 + place}`).map(
      async (key) => ((await sandbox.control('readDocument', { key })) ? [key] : []),
    ),
  );
  const keys = entries.flat();
  // The film of the own result lies over it first.
  await page.waitForTimeout(12_000);
  const change = () => {
    const key = keys[Math.floor(Math.random() * keys.length)]!;
    sandbox.control('mergeDocument', { key, data: { score: Math.floor(Math.random() * 60) } });
  };
  const changes = setInterval(change, 50);
  await row('dropped frames while 20 of 100 players a second change places', '%', '< 2 %', () =>
    droppedWhile(page, () => page.waitForTimeout(4000)),
  );
  clearInterval(changes);
});

test('a practice', async ({ page, openAs }) => {
  await openAs(PHONE, '/home/gameHome/practiceCenter');
  await slowDown(page);
  const card = 'button[aria-label="Practice Vovaz Ozire"]';
  await page.locator(card).waitFor();
  await page.waitForTimeout(2000);
  await row('tap on a practice card to the frame', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, card, 'main time');
    await page.waitForTimeout(500);
    await page.goBack();
    await page.waitForTimeout(800);
    return time;
  });
});
