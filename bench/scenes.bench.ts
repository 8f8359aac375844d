/*
 * Counts dropped frames in the showy moments of a show: the reveal of a game, the celebration of a
 * prize and the podium. The first test follows one long show and takes two figures from each
 * round, while the second starts a new show for each figure.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedWhile, RUNS, row, rows, slowDown } from './measure.ts';
import { startShow } from './startShow.ts';

test.use({ viewport: { width: 915, height: 412 } });

/** Every player wins a prize. */
const SHOW = { games: ['colorClash', 'cricketShot'], prize: { ranks: 9, amount: 20 } };

test('reveals and prizes', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  // After the last round comes the podium.
  const rounds = RUNS + 1;
  await startShow(page, sandbox, { ...SHOW, rounds, seconds: [8, 1, 15] });
  const won = page.getByText('Congratulations, You won!');
  let round = 1;
  await rows(async () => {
    await page.getByRole('heading', { name: `Round ${round++} of ${rounds}` }).waitFor({ state: 'attached' });
    // Reveals last 8 seconds, which leaves 1.5 for finding the heading before the count begins.
    const inReveal = await droppedWhile(page, () => page.waitForTimeout(6500));
    await won.waitFor();
    const inPrize = await droppedWhile(page, () => page.waitForTimeout(7500));
    return {
      'dropped frames while a game is revealed': inReveal,
      'dropped frames while a prize is celebrated': inPrize,
    };
  });
});

test('a podium', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await row('dropped frames while the winners come', async () => {
    // A show reaches its podium once, so each run needs one of its own. A single short round gets
    // there quickly.
    await startShow(page, sandbox, { ...SHOW, rounds: 1, seconds: [1, 1, 6] });
    await page.getByRole('button', { name: 'Play Again' }).waitFor({ timeout: 30_000 });
    return droppedWhile(page, () => page.waitForTimeout(4000));
  });
});
