import type { Page } from '@playwright/test';
import { signIn, test } from '../e2e/app.ts';
import { KABIR, ZOYA } from '../sandbox/accounts/players.ts';
import { droppedFrames, newPhone, ON_TOP, row, rows, shownAfter, slowDown, tapToPaint } from './measure.ts';

const TABS = 'main + nav';
const CONTEST = 'li:has([aria-label^="Open the tournament"])';
const DRAWER = '[aria-label="Join the tournament"]';

/** Closes all dialogs. */
async function closeAll(page: Page): Promise<void> {
  while ((await page.locator('[role=dialog]').count()) > 0) {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(400);
  }
}

test('first taps on home', async ({ browser, address, sandbox }) => {
  await rows(async () => {
    const page = await newPhone(browser);
    await signIn(page, sandbox, KABIR);
    await page.goto(address, { waitUntil: 'commit' });
    const usable = await shownAfter(page, `${TABS} [aria-current=page]`);
    const contest = await shownAfter(page, CONTEST);
    // Home fetches sounds and the pages behind it a while later, when it has nothing else to do.
    await page.waitForTimeout(3000);
    await page.waitForLoadState('networkidle');

    const drawer = await tapToPaint(page, 'li button[aria-label^="Join for"]', DRAWER);
    await closeAll(page);
    const menu = await tapToPaint(page, 'button[aria-label=Menu]', '[role=dialog] h2');
    await closeAll(page);
    const account = await tapToPaint(page, `${TABS} > :nth-child(2)`, `main [aria-label=Edit]${ON_TOP}`);
    await page.locator(`${TABS} > :nth-child(1)`).tap();
    await page.waitForTimeout(400);
    const opened = await tapToPaint(page, `${CONTEST} button`, `[aria-label=Tournament]${ON_TOP}`);
    await page.context().close();
    return {
      'opening with a session to a usable home': usable,
      'opening with a session to the first contest': contest,
      'first tap on a fee to the drawer for joining': drawer,
      'first tap on the menu': menu,
      'first tap on a tab': account,
      'first tap on a contest to its page': opened,
    };
  });
});

/** The layout shift (CLS) in the five seconds after the first contest was shown. */
const shiftAfter = (page: Page, card: string) =>
  page.evaluate(async (card) => {
    while (!document.querySelector(card)) await new Promise(requestAnimationFrame);
    const from = performance.now();
    let sum = 0;
    const observer = new PerformanceObserver((list) => {
      for (const entry of list.getEntries() as (PerformanceEntry & { readonly value: number })[])
        if (entry.startTime >= from) sum += entry.value;
    });
    observer.observe({ type: 'layout-shift', buffered: true });
    await new Promise((resolve) => setTimeout(resolve, 5000));
    observer.disconnect();
    return sum;
  }, card);

test('offers on home', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setOffers', {
    phone: ZOYA,
    top: ['deposit_deal', 'referral', 'parallel_contests'],
  });
  await slowDown(page);
  await openAs(ZOYA, '/home');
  await row('home moves after its first contest', async () => {
    await page.reload({ waitUntil: 'commit' });
    return shiftAfter(page, CONTEST);
  });
  await row('dropped frames, home flung, offers turning', () => droppedFrames(page, '[data-place=days]'));

  await row('tap on an offer to its page', async () => {
    const deal = page.getByRole('button', { name: /bonus cash/ }).first();
    const time = await tapToPaint(page, deal, `main input${ON_TOP}`);
    await page.waitForTimeout(1000);
    await page.goBack();
    await page.waitForTimeout(1000);
    return time;
  });
});
