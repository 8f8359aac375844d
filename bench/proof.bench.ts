/*
 * Measures the page with a player's screenshots: getting to it, stepping through the pictures and
 * flinging the strip of thumbnails. The sandbox gets the player and his result before the app
 * opens the tournament. The first row leaves the page again after each tap, while the other two
 * share one visit and depend on the state it has reached.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedWhile, row, slowDown, tapToPaint } from './measure.ts';

const PROOF = '[aria-label=Screenshots]';

test('proof of points', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setPlayer', { contest: 'crowd', phone: KABIR });
  const games = [{ points: 240, kills: 59, position: 1 }];
  await sandbox.control('setGames', { contest: 'crowd', phone: KABIR, games });
  await openAs(KABIR, '/home/tournament?id=1012');
  const rowOfKabir = '[aria-label=Players] li[aria-current] button';
  await page.locator(rowOfKabir).waitFor();
  await slowDown(page);
  await row('tap on a player to his page', async () => {
    const time = await tapToPaint(page, rowOfKabir, 'h1 + p');
    await page.locator(PROOF).waitFor();
    await page.waitForTimeout(800);
    await page.getByRole('button', { name: 'Back' }).last().tap();
    // The page must be gone before another run, or its old heading could pass for the effect of
    // the next tap.
    await page.locator(PROOF).waitFor({ state: 'detached' });
    await page.waitForTimeout(500);
    return time;
  });

  await page.locator(rowOfKabir).tap();
  await page.locator(PROOF).waitFor();
  await page.waitForTimeout(1000);
  let shown = 1;
  await row('next screenshot', async () => {
    // Counts along with the page, which is never reset: the first run waits for screenshot 2 to be
    // pressed, the second for 3.
    shown += 1;
    const time = await tapToPaint(
      page,
      '[aria-label="Next screenshot"]',
      `[aria-label="Screenshot ${shown}"][aria-pressed=true]`,
    );
    await page.waitForTimeout(600);
    return time;
  });

  await page.getByLabel('Screenshot 60', { exact: true }).waitFor({ state: 'attached' });
  await row('dropped frames, 60 thumbnails flung', () =>
    droppedWhile(page, () =>
      page.evaluate(
        () =>
          new Promise<void>((resolve) => {
            const strip = document.querySelector('[aria-label="Screenshot 1"]')!.closest('ol')!;
            strip.scrollLeft = 0;
            let frames = 0;
            const fling = () => {
              frames += 1;
              // Each step is 1.5 % shorter than the last, as in a fling that runs out: about 108
              // pixels in frame 1 and 18 in frame 120.
              strip.scrollLeft += 110 * 0.985 ** frames;
              if (frames < 120) requestAnimationFrame(fling);
              else resolve();
            };
            requestAnimationFrame(fling);
          }),
      ),
    ),
  );
});
