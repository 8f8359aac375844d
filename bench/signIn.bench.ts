/*
 * Times two stretches on a phone that starts afresh: from opening the address to a number field
 * that can be used, and from the last digit of the code to home. Each run opens its own page
 * through `newPhone` and closes that page's context before it returns its figures.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { countScript, newPhone, row, rows, shownAfter } from './measure.ts';

const NUMBER = 'input[autocomplete="tel-national"]:not([disabled])';
const HOME = 'nav button[aria-current="page"]';

test('opening the app', async ({ browser, address }) => {
  await rows(async () => {
    const page = await newPhone(browser);
    // Has to be set up before `goto`, or the first scripts would be missed.
    const script = countScript(page);
    // `commit` returns once the answer starts to arrive, without waiting for the load event.
    await page.goto(address, { waitUntil: 'commit' });
    const usableAfter = await shownAfter(page, NUMBER);
    const size = await script();
    await page.context().close();
    return { 'script before sign-in is usable': size, 'opening to a usable sign-in': usableAfter };
  });
});

test('signing in', async ({ browser, address }) => {
  await row('sixth digit to painted home', async () => {
    const page = await newPhone(browser);
    await page.goto(address);
    // Drops the `+91`, which the field does not take.
    await page.getByLabel('Enter Phone Number').fill(KABIR.slice(3));
    await page.getByRole('button', { name: 'Continue' }).tap();
    await page.getByLabel('One-time code').pressSequentially('12345');
    // As long as a person looks at the message for the last digit.
    await page.waitForTimeout(500);
    // The mark is set inside the page when the key arrives there, so the test's own round trip is
    // not counted.
    await page.evaluate(() => addEventListener('keydown', () => performance.mark('digit')));
    await page.keyboard.press('6');
    const digitAfter = await page.evaluate(() => performance.getEntriesByName('digit')[0]!.startTime);
    const homeAfter = await shownAfter(page, HOME);
    await page.context().close();
    return homeAfter - digitAfter;
  });
});
