/*
 * Times two taps in the wallet on a slowed page: the one that opens the add-cash screen, and the
 * one on Pay until its button is busy. Each measured step ends by bringing the page back to where
 * it began, so that it can run again.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { row, slowDown, tapToPaint } from './measure.ts';

const FIELD = 'input[inputmode=numeric]';

test('adding cash', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home?homeScreenTab=wallet');
  const entry = page.getByRole('button', { name: '+ Add Cash' });
  await page.waitForLoadState('networkidle');

  await row('opening the add-cash screen', async () => {
    const time = await tapToPaint(page, entry, FIELD);
    // The address changes a moment after the page is shown.
    await page.waitForURL(/\/addCash/);
    await page.goBack();
    // While the old field is still in the page, the next measurement could find it at once.
    await page.locator(FIELD).waitFor({ state: 'detached' });
    await page.waitForTimeout(700);
    return time;
  });

  await entry.tap();
  await page.getByRole('textbox').fill('100');
  const pay = page.getByRole('button', { name: /^Pay/ });
  await row('tap on Pay to busy', async () => {
    const time = await tapToPaint(page, pay, 'button[aria-busy=true]');
    // The checkout is cancelled and its status closed, so that Pay can be tapped again.
    await page.getByRole('dialog', { name: 'Checkout' }).getByRole('button', { name: 'Cancel' }).tap();
    await page
      .getByRole('dialog', { name: 'Transaction Status' })
      .getByRole('button', { name: 'Close' })
      .tap();
    await page.waitForTimeout(700);
    return time;
  });
});
