import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { ZOYA } from '../sandbox/accounts/players.ts';
import { droppedFrames, ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const CARD = 'li button[aria-label^="Open the tournament"]';

/** How far things have moved by themselves since the first contest was there. */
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

test('home', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setOffers', {
    phone: ZOYA,
    top: ['deposit_deal', 'referral', 'parallel_contests'],
  });
  await slowDown(page);
  await openAs(ZOYA, '/home');
  await row('home moves after its first contest', '', '0', async () => {
    await page.reload({ waitUntil: 'commit' });
    return shiftAfter(page, CARD);
  });
  await row('dropped frames, home flung, offers turning', '%', '< 2 %', () =>
    droppedFrames(page, '[data-place=days]'),
  );

  await page.evaluate(() => {
    for (const view of document.querySelectorAll('#stage *')) view.scrollTop = 0;
  });
  await row('tap to the full menu', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, 'button[aria-label=Menu]', '[role=dialog] h2');
    await page.waitForTimeout(800);
    await page.keyboard.press('Escape');
    await page.waitForTimeout(800);
    return time;
  });
  await row('tap on an offer to its page', 'ms', '< 50 ms', async () => {
    const deal = page.getByRole('button', { name: /bonus cash/ }).first();
    const time = await tapToPaint(page, deal, `main input${ON_TOP}`);
    await page.waitForTimeout(1000);
    await page.goBack();
    await page.waitForTimeout(1000);
    return time;
  });
});
