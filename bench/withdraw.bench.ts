/*
 * Times the way into the withdrawal form, up to the moment its first field accepts a key. The page
 * stays open for all runs, so each run has to go back to the wallet and wait there before the next
 * one starts.
 */
import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const BACK = `header button${ON_TOP}`;

/** From the tap until the first field of the opened page has taken a key. */
const tapToFirstKey = (page: Page, target: string) =>
  page.evaluate(
    (target) =>
      new Promise<number>((resolve) => {
        // Taken before the click, so the work done inside the click's own handlers counts too.
        const start = performance.now();
        document.querySelector<HTMLElement>(target)?.click();
        const look = () => {
          const field = document.querySelector<HTMLInputElement>(
            'input:enabled:not([data-frame][aria-hidden] *)',
          );
          // A field may be there before it can keep what is typed. Only a value of exactly `3`
          // ends the wait; until then each frame looks for the field again and retries.
          field?.focus();
          if (field) document.execCommand('insertText', false, '3');
          if (field?.value === '3') resolve(performance.now() - start);
          else requestAnimationFrame(look);
        };
        look();
      }),
    target,
  );

test('taking money out', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home?homeScreenTab=wallet');
  const entry = page.getByRole('button', { name: 'Withdraw', exact: true });
  // The code in the page finds its target by a CSS selector, so the button found by its role gets
  // a mark of its own.
  await entry.evaluate((element) => element.setAttribute('data-entry', ''));
  await page.waitForLoadState('networkidle');

  await row('tap on Withdraw to first key taken', async () => {
    const time = await tapToFirstKey(page, '[data-entry]');
    await page.waitForTimeout(1000);
    await tapToPaint(page, BACK, `[data-entry]${ON_TOP}`);
    // The form is forgotten a second after it was left.
    await page.waitForTimeout(2500);
    return time;
  });
});
