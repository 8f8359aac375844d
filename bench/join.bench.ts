import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { row, slowDown } from './measure.ts';

/** The lobby draws these last. */
const TIPS = 'main [aria-label=Tips] img';

test.use({ viewport: { width: 915, height: 412 } });

/** From the answer of a join to the frame that shows the whole lobby. */
const answerToLobby = (page: Page) =>
  page.evaluate(
    (tips) =>
      new Promise<number>((resolve) => {
        // The browser notes no more than 250 requests.
        performance.clearResourceTimings();
        const tappedAt = performance.now();
        const answeredAt = () =>
          (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).find(
            ({ startTime, initiatorType }) => startTime >= tappedAt && initiatorType === 'fetch',
          )!.responseEnd;
        const look = () => {
          if (document.querySelector(tips))
            scheduler.postTask(() => resolve(performance.now() - answeredAt()), {
              priority: 'user-blocking',
            });
          else requestAnimationFrame(look);
        };
        [...document.querySelectorAll<HTMLElement>('[role=dialog] button')].at(-1)!.click();
        look();
      }),
    TIPS,
  );

test('joining a show', async ({ page, sandbox, openAs }) => {
  await sandbox.control('openTwist', { entryFee: 21, minPlayersToStart: 9 });
  await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
  await slowDown(page);
  const fee = page.getByRole('button', { name: 'Join for ₹21', exact: true });
  await row('answer of a join to the lobby', async () => {
    await fee.tap();
    await page.getByRole('dialog').waitFor();
    await page.waitForTimeout(500);
    // Without a delay the answer would come while the tap is still being painted.
    await sandbox.control('failNext', { operation: 'joinTwistTournament', delay: 300 });
    const time = await answerToLobby(page);
    await page.getByRole('button', { name: 'Leave', exact: true }).tap();
    await page.waitForTimeout(700);
    await page.getByRole('button', { name: 'Yes', exact: true }).tap();
    await fee.waitFor();
    await page.waitForTimeout(500);
    return time;
  });
});
