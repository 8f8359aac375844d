import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, eventToPaint, row, slowDown } from './measure.ts';

const CARD = 'li button[aria-label^="Open the tournament"]';

/** From the reload of home to the frame that shows its first contest. */
const homeToList = (page: Page) =>
  page.evaluate(
    (card) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if (document.querySelector(card)) requestAnimationFrame(() => resolve(performance.now()));
          else requestAnimationFrame(look);
        };
        look();
      }),
    CARD,
  );

test('contests', async ({ page, sandbox, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home');
  await page.locator(CARD).first().waitFor();
  await row('home with its contests', 'ms', '< 2000 ms', async () => {
    await page.reload({ waitUntil: 'commit' });
    return homeToList(page);
  });

  await page.goto('/home/tournament?id=1010');
  await page.getByLabel('Tournament', { exact: true }).first().waitFor();
  let players = 7000;
  await row('event of a contest to paint', 'ms', '< 50 ms', async () => {
    players += 1;
    await page.waitForTimeout(500);
    return eventToPaint(page, String(players), () =>
      sandbox.control('setContest', { contest: '1010', currentSize: players }),
    );
  });
});

test('players', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setPlayer', { contest: 'crowd', phone: KABIR });
  await slowDown(page);
  for (const more of [0, 4800]) {
    await sandbox.control('addBots', { contest: 'crowd', count: more });
    await openAs(KABIR, '/home/tournament?id=1012');
    await page.locator('[aria-label=Players] li').first().waitFor();
    await row(`dropped frames, ${more + 200} players flung`, '%', '', () =>
      droppedFrames(page, '[aria-label=Players]'),
    );
  }
});
