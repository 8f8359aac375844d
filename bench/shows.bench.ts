import { type Page, type Sandbox, test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 } });

const QUICK = '/home/gameHome/quickTwistTournaments';

const openMany = async (sandbox: Sandbox, count: number) => {
  const ids: string[] = [];
  for (let place = 0; place < count; place++)
    ids.push((await sandbox.control<{ id: string }>('openTwist', { bots: 2, entryFee: 21 })).id);
  return ids;
};

test('from door to door', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/gameHome');
  await slowDown(page);
  await page.locator('nav button:has-text("QUICK")').last().waitFor();
  await page.evaluate(() =>
    document.querySelector('.phone [data-frame]:last-of-type nav')?.setAttribute('id', 'modes'),
  );
  const open = async (effect: string) => {
    const time = await tapToPaint(page, '#modes button:nth-child(2)', effect);
    await page.locator('article').first().waitFor();
    await page.goBack();
    // Nobody chooses within a moment, and the page is drawn meanwhile.
    await page.waitForTimeout(3500);
    return time;
  };
  await page.waitForTimeout(3500);
  await row('tap on a mode to its page', 'ms', '< 50 ms', () =>
    open(`[role=tablist] [aria-selected=true]${ON_TOP}`),
  );
  await row('tap on a mode to its list', 'ms', '< 50 ms', () =>
    open(`main:has([role=tablist]) article${ON_TOP}`),
  );

  await page.goto(QUICK);
  await page.locator('article').first().waitFor();
  await row('tap on a fee to the drawer', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, 'article button', '[role=dialog] button');
    await page.keyboard.press('Escape');
    await page.waitForTimeout(900);
    return time;
  });
});

/** From the answer of a join to the frame that shows the lobby. */
const answerToLobby = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // Full after 250 requests.
        performance.clearResourceTimings();
        const tappedAt = performance.now();
        const answeredAt = () =>
          (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).find(
            ({ startTime, initiatorType }) => startTime >= tappedAt && initiatorType === 'fetch',
          )!.responseEnd;
        const look = () => {
          if (document.querySelector('main [aria-pressed]'))
            scheduler.postTask(() => resolve(performance.now() - answeredAt()), {
              priority: 'user-blocking',
            });
          else requestAnimationFrame(look);
        };
        [...document.querySelectorAll<HTMLElement>('[role=dialog] button')].at(-1)!.click();
        look();
      }),
  );

test('the way into a lobby', async ({ page, sandbox, openAs }) => {
  await sandbox.control('openTwist', { entryFee: 21, minPlayersToStart: 9 });
  await openAs(KABIR, QUICK);
  await slowDown(page);
  const fee = page.getByRole('button', { name: 'Join for ₹21', exact: true });
  await row('answer of a join to the lobby', 'ms', '< 50 ms', async () => {
    await fee.tap();
    await page.waitForTimeout(1500);
    // On a network no answer comes while the phone still paints the tap.
    await sandbox.control('failNext', { operation: 'joinTwistTournament', delay: 300 });
    const time = await answerToLobby(page);
    await page.getByRole('button', { name: 'Leave', exact: true }).tap();
    await page.waitForTimeout(700);
    await page.getByRole('button', { name: 'Yes', exact: true }).tap();
    await fee.waitFor();
    await page.waitForTimeout(2000);
    return time;
  });
});

test('a list of 40 shows', async ({ page, sandbox, openAs }) => {
  const ids = await openMany(sandbox, 40);
  await openAs(KABIR, QUICK);
  await slowDown(page);
  await page.locator('article').first().waitFor();
  const turns = setInterval(() => {
    for (const id of ids.slice(0, 10))
      sandbox.control('mergeDocument', {
        key: `twist/tournaments/${id}`,
        data: { playerCount: 2 + (Date.now() % 3) },
      });
  }, 1000);
  await row('dropped frames of 40 shows while ten change', '%', '< 2 %', () =>
    droppedFrames(page, 'article'),
  );
  clearInterval(turns);
});
