/*
 * These tests deal with what home shows besides its contests: offers, a bar for special
 * tournaments, announced pauses, maintenance and the menu. Each sets the state in the sandbox, and
 * `comeBack` then lets the app learn of a change made while it is open. Several go through a whole
 * cycle, from the notice appearing to its being gone, and finally check that it does not return.
 */
import { ISHAAN, KABIR, ZOYA } from '../sandbox/accounts/players.ts';
import { BARS, expect, type Page, type Sandbox, test } from './app.ts';
import { checkout, expectToStayAway, key, tapAgain, untilTapCounts } from './player.ts';

const bar = (page: Page) => key(page, 'Special tournaments');

/** Home waits for the player's contests. What comes after them is left out, since it would move the list. */
const answerOffersFirst = (sandbox: Sandbox) =>
  sandbox.control('failNext', { operation: 'homeScreenUserContest', delay: 800 });

test('a deal leads to its page, and once it is used banner and card are gone', async ({
  page,
  sandbox,
  openAs,
}) => {
  // With no winnings there is nothing to withdraw. The nudge is among the offers below, but its
  // key must not appear.
  await sandbox.control('setBalances', { phone: ISHAAN, winnings: 0 });
  await sandbox.control('setOffers', {
    phone: ISHAAN,
    top: ['deposit_deal'],
    bottom: ['deposit_deal', 'withdrawal_nudge', 'referral'],
  });
  await answerOffersFirst(sandbox);
  await openAs(ISHAAN, '/home');
  const deal = key(page, /10%.*bonus cash, up to.*₹100.*Add Cash/);
  await expect(deal).toBeVisible();
  await expect(page.getByText('Bonus Cash')).toBeVisible();
  await expect(key(page, 'Invite')).toBeVisible();
  // Checked after the invitation is visible, since the cards are drawn by then and the absence
  // means something.
  await expect(key(page, 'Withdraw')).toHaveCount(0);

  await deal.click();
  await page.getByRole('button', { name: '₹500' }).click();
  // Changed before the payment, so that the app finds the deal gone when it asks again afterwards.
  // Nothing here reloads the page.
  await sandbox.control('setOffers', { phone: ISHAAN, top: [], bottom: ['referral'] });
  await page.getByRole('main').getByRole('button', { name: /^Pay/ }).click();
  await key(checkout(page), 'Pay').click();
  await page
    .getByRole('dialog', { name: 'Transaction Status' })
    .getByRole('button', { name: 'Continue' })
    .click();
  await expect(key(page, 'Invite')).toBeVisible();
  await expect(page.getByText('Bonus Cash')).toHaveCount(0);
});

test('home begins with the player’s contest, or else with offers', async ({ page, sandbox, openAs }) => {
  await answerOffersFirst(sandbox);
  await openAs(ISHAAN, '/home');
  // Offers and the player's contest share this place. The test moves from the one to the other and
  // back again by joining and leaving.
  const first = page.locator('[data-place=top]');
  await expect(first.getByRole('button', { name: /Add Cash/ }).first()).toBeVisible();
  await sandbox.control('setPlayer', { contest: 'open', phone: ISHAAN });
  await sandbox.comeBack();
  await expect(first.getByRole('region', { name: 'Your tournaments' })).toBeVisible();
  await expect(first.getByRole('button', { name: /Add Cash/ })).toHaveCount(0);

  await first.getByRole('button').first().click();
  await key(page, 'Leave').click();
  // The first key only opens a dialog; the contest is left by the second one inside it.
  await tapAgain(key(page.getByRole('dialog'), 'Leave'));
  await expect(first.getByRole('button', { name: /Add Cash/ }).first()).toBeVisible();
});

test('a bar leads to special tournaments until they have been seen', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setTheme', { theme: 'weekend_bonanza' });
  await answerOffersFirst(sandbox);
  await openAs(KABIR, '/home');
  // Measured while home is at rest, so that the tap below needs no lookup and can go out at once.
  const home = (await key(page, 'Home').boundingBox())!;
  await bar(page).click();
  // While home still scrolls there, another touch counts. A look for the key would let it arrive on a busy machine.
  await page.touchscreen.tap(home.x + home.width / 2, home.y + home.height / 2);
  await untilTapCounts(page);
  // The second touch has won: home is back at the top and did not go on to the section.
  await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeInViewport();
  await bar(page).click();
  const section = page.getByRole('region', { name: 'Special tournaments' });
  // The section has to come to rest right under the top bar. Until it has a box the value is -1,
  // which keeps the poll going, and rounding takes out fractions of a pixel.
  await expect.poll(async () => Math.round((await section.boundingBox())?.y ?? -1)).toBe(BARS.top);
  await expect(bar(page)).toHaveCount(0);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Today' }).first()).toBeVisible();
  // That the section was seen is remembered beyond the page, so the reload must not bring the bar
  // back.
  await expectToStayAway(bar(page));
});

test('a pause is announced, stops all joining when it begins, and its end is told once', async ({
  page,
  sandbox,
  openAs,
}) => {
  // The short length lets the test live through the whole pause. Only the lead time differs
  // between the two uses below.
  const pause = { feature: 'rmg', message: 'Closed', forSeconds: 10 };
  await sandbox.control('pauseFeature', { ...pause, inSeconds: 60 });
  await openAs(ISHAAN, '/home');
  await expect(page.getByText(/^Server will undergo/)).toBeVisible();
  await expect(key(page, /^Join for/).first()).toBeVisible();
  await sandbox.control('forgetRequests');
  // To shortly before it begins.
  await sandbox.control('moveClock', { seconds: 57 });
  await expect(page.getByText(/^Tournaments are currently paused/)).toBeVisible();
  await expect(key(page, /^Join for/)).toHaveCount(0);
  // The app must begin the pause from what it was told earlier. If it had to ask first, all open
  // apps would do so at the same moment.
  expect(await sandbox.requestsOf('rmgFeature')).toEqual([]);

  const back = page.getByRole('dialog', { name: "We're back and" });
  // The pause of 10 seconds has to run out first, so the usual timeout could be too short. The
  // dialog then closes without a tap.
  await expect(back).toBeVisible({ timeout: 30_000 });
  await expect(back).toHaveCount(0);
  await expect(key(page, /^Join for/).first()).toBeVisible();

  await sandbox.control('pauseFeature', { ...pause, inSeconds: 600 });
  await sandbox.comeBack();
  await expect(page.getByText(/^Server will undergo/)).toBeVisible();
  // This pause is lifted before it begins. The notice goes, but there was no closing, so no return
  // may be announced.
  await sandbox.control('resumeFeature', { feature: 'rmg' });
  await sandbox.comeBack();
  await expect(page.getByText(/^Server will undergo/)).toHaveCount(0);
  await expectToStayAway(back);
});

test('maintenance covers the page, which is unchanged afterwards', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home/addCash');
  const field = page.getByRole('textbox');
  await field.fill('275');
  // Set only after the field is filled, since the test is about what becomes of the input.
  await sandbox.control('setOutage', { retryAfter: 5400, seconds: 600 });
  await sandbox.comeBack();
  await expect(page.getByRole('heading', { name: 'Under Maintenance' })).toBeVisible();
  // The wording must end on a full hour although 5400 seconds is an hour and a half. Either
  // preposition is accepted, as the text depends on when the test runs.
  await expect(page.getByText(/^We expect to be back (on|at) .*:00 [AP]M\.$/)).toBeVisible();
  await key(page, 'Retry').click();
  // A try that fails locks the key for a while and counts down on it, which holds back repeated
  // taps.
  await expect(key(page, /^Retry after \d+ seconds$/)).toBeDisabled();
  await sandbox.control('setOutage', { seconds: 0 });
  await sandbox.comeBack();
  await expect(page.getByRole('heading', { name: 'Under Maintenance' })).toHaveCount(0);
  await expect(field).toHaveValue('275');
  // The page stayed in place under the cover, so the typed amount and the focus are both still
  // there.
  await expect(field).toBeFocused();
});

test('the menu has rows for staff, and says which link did not open', async ({ page, sandbox, openAs }) => {
  await openAs(ZOYA, '/home');
  await key(page, 'Menu').click();
  const menu = page.getByRole('dialog', { name: 'Menu' });
  // Counting to two with one pattern proves that both rows are present; a check of visibility
  // would stumble over two matches.
  await expect(menu.getByRole('button', { name: /^(Leaderboard|Twist Admin Page)$/ })).toHaveCount(2);
  // Set after the menu is open and before the tap, so only the opening of the link fails.
  await sandbox.control('setPhone', { canOpenLinks: false });
  await menu.getByRole('button', { name: 'discord' }).click();
  await expect(page.getByText('Unable to open link for discord')).toBeVisible();
});
