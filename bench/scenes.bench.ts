import type { Page } from '@playwright/test';
import { type Sandbox, test } from '../e2e/app.ts';
import { droppedWhile, row, slowDown } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 } });

const PHONE = '+919000000001';

/** Joins a show in which everybody wins. Each phase has so many seconds. */
async function join(page: Page, sandbox: Sandbox, rounds: number, phases: readonly [number, number, number]) {
  const [gameRevealTimeInSeconds, playTimeInSeconds, leaderboardTimeInSeconds] = phases;
  await sandbox.control('openTwist', {
    bots: 4,
    kickOffWaitTimeInSeconds: 1,
    entryFee: 11,
    gameIds: ['colorClash', 'cricketShot'],
    rounds: Array.from({ length: rounds }, () => ({
      gameRevealTimeInSeconds,
      playTimeInSeconds,
      leaderboardTimeInSeconds,
      rankRewardInfo: [{ minRank: 1, maxRank: 9, amount: 20 }],
    })),
  });
  await page.goto('/home/gameHome/quickTwistTournaments');
  await page.getByRole('button', { name: 'Join for ₹11', exact: true }).tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Join' }).tap();
}

test('reveal', async ({ page, sandbox, openAs }) => {
  await openAs(PHONE, '/home');
  await slowDown(page);
  await join(page, sandbox, 5, [14, 1, 1]);
  let round = 1;
  await row('dropped frames while a game is revealed', '%', '< 2 %', async () => {
    await page.getByRole('heading', { name: `Round ${round++} of 5` }).waitFor({ state: 'attached' });
    return droppedWhile(page, () => page.waitForTimeout(6500));
  });
});

test('prize', async ({ page, sandbox, openAs }) => {
  await openAs(PHONE, '/home');
  await slowDown(page);
  await join(page, sandbox, 6, [1, 1, 21]);
  await row('dropped frames while a prize is celebrated', '%', '< 2 %', async () => {
    const words = page.getByText('Congratulations, You won!');
    await words.waitFor();
    const dropped = await droppedWhile(page, () => page.waitForTimeout(7500));
    await words.waitFor({ state: 'detached' });
    return dropped;
  });
});

test('podium', async ({ page, sandbox, openAs }) => {
  await openAs(PHONE, '/home');
  await slowDown(page);
  await row('dropped frames while the winners come', '%', '< 2 %', async () => {
    await join(page, sandbox, 1, [1, 1, 6]);
    await page.getByRole('button', { name: 'Play Again' }).waitFor({ timeout: 30_000 });
    return droppedWhile(page, () => page.waitForTimeout(4000));
  });
});
