/*
 * Measures the pages where shows are chosen: from a mode to its page and its list, from a fee to
 * the drawer, and a list of 40 shows in which some keep changing. The first test goes back after
 * each tap to where it began. The second opens its shows in the sandbox before the app loads the
 * list.
 */
import { type Sandbox, test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, expectRows, ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 } });

const QUICK = '/home/gameHome/quickTwistTournaments';

/**
 * Opens the shows one after another and returns their ids in that order.
 */
const openMany = async (sandbox: Sandbox, count: number) => {
  const ids: string[] = [];
  for (let place = 0; place < count; place++)
    ids.push((await sandbox.control<{ id: string }>('openTwist', { bots: 2, entryFee: 21 })).id);
  return ids;
};

test('ways to play', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/gameHome');
  await slowDown(page);
  const mode = page.locator('nav button:has-text("QUICK")').last();
  await mode.waitFor();
  // The same tap serves two rows, which differ only in the effect they wait for: the selected tab
  // or the first show.
  const open = async (effect: string) => {
    const time = await tapToPaint(page, mode, effect);
    await page.locator('article').first().waitFor();
    await page.goBack();
    // Players look before they choose, and the app draws the next page meanwhile.
    await page.waitForTimeout(1500);
    return time;
  };
  await page.waitForLoadState('networkidle');
  await row('tap on a mode to its page', () => open(`[role=tablist] [aria-selected=true]${ON_TOP}`));
  await row('tap on a mode to its list', () => open(`main:has([role=tablist]) article${ON_TOP}`));

  await page.goto(QUICK);
  await page.locator('article').first().waitFor();
  await row("tap on a show's fee to the drawer", async () => {
    const time = await tapToPaint(page, 'article button', '[role=dialog] button');
    // Closes the drawer, so that another run can tap a fee and see it open anew.
    await page.keyboard.press('Escape');
    await page.waitForTimeout(900);
    return time;
  });
});

test('a list of 40 shows', async ({ page, sandbox, openAs }) => {
  const ids = await openMany(sandbox, 40);
  await openAs(KABIR, QUICK);
  await slowDown(page);
  await expectRows(page, 'article', 40);
  // Once a second the first ten shows get a count of 2, 3 or 4 players, depending on the clock: a
  // remainder of 1 gives 3.
  const turns = setInterval(() => {
    for (const id of ids.slice(0, 10))
      sandbox.control('mergeDocument', {
        key: `twist/tournaments/${id}`,
        data: { playerCount: 2 + (Date.now() % 3) },
      });
  }, 1000);
  await row('dropped frames of 40 shows while ten change', () => droppedFrames(page, 'article'));
  clearInterval(turns);
});
