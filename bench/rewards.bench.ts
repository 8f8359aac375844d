/*
 * Measures the Earn tab with its daily reward, and the list for inviting contacts with 5,000
 * entries. The sandbox plays the phone and the server: it supplies the contacts and the
 * permission, and decides how a claim ends. Each measured step puts the screen back, or starts by
 * doing so, so that it can run again.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, expectRows, row, slowDown, tapToPaint } from './measure.ts';

const HOME = 'main + nav button:nth-child(1)';
const EARN = 'main + nav button:nth-child(3)';
/** Tabs stay in the document, hidden. */
const KITE = '[class*="_kite_"]:not([aria-hidden] *)';
const COLLECT = '[class*="_front_"] button';
const CONTACT = '[role=dialog] [class*="_row_"]';

test('daily rewards', async ({ page, sandbox, openAs }) => {
  await slowDown(page);
  // The player has closed the explanation of the rewards.
  await page.addInitScript(() => localStorage.setItem('preference daily_rewards_explained', '"1001"'));
  await openAs(KABIR, '/home');
  await page.locator(EARN).waitFor();
  // Home fetches the tab and the calendar when it has nothing else to do.
  await page.waitForLoadState('networkidle');
  await row('opening Earn', async () => {
    const time = await tapToPaint(page, EARN, KITE);
    await page.waitForTimeout(700);
    await page.locator(HOME).tap();
    // The kite may still be in the document, but under aria-hidden it no longer matches KITE,
    // which counts as detached.
    await page.locator(KITE).first().waitFor({ state: 'detached' });
    await page.waitForTimeout(400);
    return time;
  });
  await page.locator(EARN).tap();
  await row('tap on COLLECT to busy', async () => {
    // Has to be set before each tap, as it covers the next claim only. The 500 ms give the busy
    // state time to be painted, and the error keeps the reward from being claimed.
    await sandbox.control('failNext', { operation: 'claimReward', delay: 500, error: 'Not today' });
    const time = await tapToPaint(page, COLLECT, `${COLLECT}[aria-busy]`);
    await page.waitForTimeout(2000);
    return time;
  });
});

test('contacts', async ({ page, sandbox, openAs }) => {
  // Names and numbers are all different: place 27 gives "Br Kumar" with 9800000027.
  const contacts = Array.from({ length: 5000 }, (_, place) => ({
    name: `${String.fromCharCode(65 + (place % 26))}${place.toString(36)} Kumar`,
    numbers: [`98${String(place).padStart(8, '0')}`],
  }));
  await sandbox.control('setPhone', { contacts, contactsPermission: 'granted' });
  await slowDown(page);
  await openAs(KABIR, '/home?homeScreenTab=rewards');
  await page.getByRole('button', { name: 'Invite', exact: true }).tap();
  await page.getByRole('button', { name: 'Allow' }).tap();
  await expectRows(page, CONTACT, 5000);
  await page.waitForTimeout(1000);
  const search = page.getByPlaceholder('Search');
  await row('a letter into the search of 5,000 contacts', async () => {
    // Each run starts from the full list, or the letter would be added to the one before.
    await search.fill('');
    await page.waitForTimeout(500);
    return search.evaluate(
      (field: HTMLInputElement) =>
        new Promise<number>((resolve) => {
          const start = performance.now();
          field.focus();
          document.execCommand('insertText', false, 'k');
          // The second callback comes at the start of the following frame, so the time includes
          // drawing the frame that the letter changed.
          requestAnimationFrame(() => requestAnimationFrame(() => resolve(performance.now() - start)));
        }),
    );
  });
  // The search still holds the last letter. The fling needs all the rows back.
  await search.fill('');
  await expectRows(page, CONTACT, 5000);
  // Near its top the sheet snaps back.
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 2000);
  await page.waitForTimeout(500);
  await row('dropped frames, 5,000 contacts flung', () => droppedFrames(page, CONTACT));
});
