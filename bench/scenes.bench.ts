import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedWhile, RUNS, row, slowDown } from './measure.ts';
import { startShow } from './startShow.ts';

test.use({ viewport: { width: 915, height: 412 } });

/** Everybody wins. */
const SHOW = { games: ['colorClash', 'cricketShot'], prize: { ranks: 9, amount: 20 } };

test('a reveal', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await startShow(page, sandbox, { ...SHOW, rounds: RUNS, seconds: [14, 1, 1] });
  let round = 1;
  await row('dropped frames while a game is revealed', async () => {
    await page.getByRole('heading', { name: `Round ${round++} of ${RUNS}` }).waitFor({ state: 'attached' });
    return droppedWhile(page, () => page.waitForTimeout(6500));
  });
});

test('a prize', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await startShow(page, sandbox, { ...SHOW, rounds: RUNS + 1, seconds: [1, 1, 21] });
  await row('dropped frames while a prize is celebrated', async () => {
    const words = page.getByText('Congratulations, You won!');
    await words.waitFor();
    const dropped = await droppedWhile(page, () => page.waitForTimeout(7500));
    await words.waitFor({ state: 'detached' });
    return dropped;
  });
});

test('a podium', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await row('dropped frames while the winners come', async () => {
    await startShow(page, sandbox, { ...SHOW, rounds: 1, seconds: [1, 1, 6] });
    await page.getByRole('button', { name: 'Play Again' }).waitFor({ timeout: 30_000 });
    return droppedWhile(page, () => page.waitForTimeout(4000));
  });
});
