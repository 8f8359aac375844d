/*
 * Follows the fee of a contest from the join drawer through the checkout into the wallet, and back
 * again when the player leaves. The tests set balances in the sandbox first, then drive the page,
 * and change the contest or make single operations fail in between to meet the awkward moments.
 * Small helpers do the repeated walks: some start from home and return there, so they can be
 * chained. What counts is checked both on the screen and in the requests the sandbox received.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import {
  checkout,
  expectMessageAbove,
  expectToStay,
  joinDrawer,
  key,
  tapAgain,
  topPage,
  untilTapCounts,
} from './player.ts';

/** Costs ₹100, of which bonus may pay 30. */
const CONTEST = '/home/tournament?id=1006';
/** Short of ₹25 for it. */
const purse = { bonus: 20, deposit_bonus: 10, deposit: 30, winnings: 15 };

/** The seeded player is in a running contest already. */
const own = (page: Page) => page.getByRole('button', { name: 'Open your tournament on Erangel' });

/**
 * Needs a page that shows the Account key, and ends on Home so that the next step can start there.
 * Labels and amounts are given without a space between them because they are matched as the joined
 * text of neighbouring elements.
 */
async function expectWallet(page: Page, ...amounts: string[]) {
  await key(page, 'Account').click();
  // The page before may still be leaving.
  await expect(page.getByRole('main')).toHaveCount(1);
  for (const amount of amounts) await expect(page.getByRole('main')).toContainText(amount);
  await key(page, 'Home').click();
}

/** Orders what is missing for the contest. */
async function openCheckout(page: Page, openAs: (phone: string, path: string) => Promise<void>) {
  await openAs(KABIR, CONTEST);
  await key(page, 'Join for ₹80, usual price ₹100').click();
  await key(page, 'Pay ₹25').click();
}

/** Opens the player's own contest from home and leaves it. */
async function leave(page: Page) {
  // The last of the two is the contest just joined; the first would be the seeded one.
  await own(page).last().click();
  await key(page, 'Leave').click();
  await tapAgain(key(page.getByRole('dialog'), 'Leave'));
  await expect(key(page, 'Account')).toBeVisible();
}

test('one tap pays what is missing and joins, and leaving pays everything back', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openAs(KABIR, CONTEST);
  await key(page, 'Join for ₹80, usual price ₹100').click();
  await expect(joinDrawer(page)).toContainText('Need ₹25 more');
  await key(page, 'Pay ₹25').click();
  await expect(checkout(page).getByLabel('Amount')).toHaveText('₹25.00');
  await key(checkout(page), 'Pay').click();
  await expect(joinDrawer(page)).toContainText(/₹25 received\.\s*Taking you in…/);
  await expect(joinDrawer(page).getByText('Need ₹25 more')).toBeHidden();

  await expect(key(page, 'Joining')).toBeVisible();
  await expect(key(page, 'Leave')).toBeVisible();
  // The payment leads into the join without another tap, and that must send the request once only,
  // or the fee could be asked for twice.
  expect(await sandbox.requestsOf('joinContest')).toHaveLength(1);
  await page.goBack();
  await expectWallet(page, 'Unutilised Amount₹0', 'Winnings Cash₹0', 'Bonus Cash0');

  // The first attempt to leave is refused, so the contest has to stay in the list, and the second
  // attempt runs the same steps to the end.
  await sandbox.control('failNext', { operation: 'leaveCashBattle', error: 'Too late' });
  await leave(page);
  await expect(page.getByText('Too late')).toBeVisible();
  await expect(own(page)).toHaveCount(2);
  await leave(page);
  await expect(own(page)).toHaveCount(1);
  // The 25 paid in are shared between two purses: 30 + 19.53 = 49.53 and 10 + 5.47 = 15.47,
  // together 65. Winnings and bonus return to 15 and 20, as they were before.
  await expectWallet(page, '₹49.53Deposit Cash', '₹15.47Deposit Bonus', 'Winnings Cash₹15', 'Bonus Cash20');
});

test('a cancelled payment is told in its own drawer only, and the next drawer knows of new money', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openCheckout(page, openAs);
  await checkout(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(joinDrawer(page)).toContainText('Payment was cancelled');
  await expect(key(page, 'Pay ₹25')).toBeEnabled();
  // The sink is polled because the report may arrive after the drawer has changed. The match is on
  // serialized text, so the order of the fields matters too.
  await expect
    .poll(async () => JSON.stringify(await sandbox.sink('native')))
    .toContain('"add_cash_with_join_contest",{"state":"cancelled","amount":25,"provider":"juspay"}');

  await page.keyboard.press('Escape');
  await expect(joinDrawer(page)).toHaveCount(0);
  // A deposit of 55 with the 10 and 15 already there makes exactly 80, so the new drawer must
  // offer to join and no longer to pay.
  await sandbox.control('setBalances', { phone: KABIR, deposit: 55 });
  await tapAgain(key(page, 'Join for ₹80, usual price ₹100'));
  await expect(key(page, 'Join ₹80')).toBeEnabled();
  await expect(joinDrawer(page)).not.toContainText('cancelled');
});

test('who pays for a tournament that is cancelled meanwhile reads where the money is', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openCheckout(page, openAs);
  await key(checkout(page), 'Pay').click();
  // The contest is cancelled after the payment was sent off, so the money arrives with nothing
  // left to join. The message has to name both facts, in this order.
  await sandbox.control('setContest', { contest: '1006', state: 'cancelled' });
  await expect(joinDrawer(page)).toContainText(/cancelled.*Your deposit of ₹25 was successful/i);
});

test('a player who is refused reads why, above the key that tries again', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, deposit: 100 });
  await sandbox.control('failNext', { operation: 'joinContest', error: 'Not today' });
  await openAs(KABIR, CONTEST);
  await key(page, /^Join for/).click();
  // The price is left open in the pattern, since this test sets only the deposit. The same locator
  // serves for the tap and then for the place of the message.
  const join = key(joinDrawer(page), /^Join ₹/);
  await tapAgain(join);
  await expectMessageAbove(join, 'Not today');
});

test('once the tournament has begun, nothing leads away from where the keys into it were', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openAs(KABIR, CONTEST);
  const fee = key(page, 'Join for ₹80, usual price ₹100');
  // Measured before the drawer opens, because the taps at the end aim at this spot on whatever
  // lies there by then.
  const atFoot = (await fee.boundingBox())!;
  await fee.click();
  await untilTapCounts(page);
  // The place of the key has to be taken while it exists; once the contest is live the drawer
  // offers another one.
  const { x, y, width, height } = (await key(page, 'Pay ₹25').boundingBox())!;
  await sandbox.control('setContest', { contest: '1006', state: 'live' });
  await expect(key(joinDrawer(page), 'Join New Tournament')).toBeVisible();
  // The first and the last row of pixels are tried, since a replacement key that is slightly
  // shifted might be hit at one edge only. A key 48 px high at y = 600 is tapped at 600 and 647.
  for (const edge of [y, y + height - 1]) {
    await page.touchscreen.tap(x + width / 2, edge);
    await expectToStay(() => joinDrawer(page).count(), 1, 700);
  }
  // The notice that follows the drawer, and the page below it.
  for (const shown of [key(page, 'Go to Tournaments'), topPage(page).locator('footer').getByRole('status')]) {
    // Each round closes the layer on top: first the drawer, which uncovers the notice, then the
    // notice, which uncovers the page.
    await page.keyboard.press('Escape');
    await expect(shown).toBeVisible();
    await untilTapCounts(page);
    await page.touchscreen.tap(atFoot.x + atFoot.width / 2, atFoot.y);
    await expectToStay(() => shown.count(), 1, 700);
  }
});

test('a fee that was listed before the last deposit can be paid from the wallet', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openAs(KABIR, '/home');
  const fee = key(page, 'Join for ₹80, usual price ₹100').first();
  await expect(fee).toBeVisible();
  await sandbox.control('setBalances', { phone: KABIR, deposit: 55 });
  // The count is high enough to outlast any automatic repeats, so the check of the wallet fails
  // until stopFailing is called.
  await sandbox.control('failNext', { operation: 'getCashBattle', times: 1000, cut: true });
  await sandbox.control('setJoins', { outcome: 'assigned', seconds: 8 });
  await fee.click();
  await expect(joinDrawer(page)).toContainText('We could not check your wallet');
  // The 25 come from the list loaded before the deposit grew. While the wallet cannot be checked,
  // the player must not be able to pay an amount that may be out of date.
  await expect(key(page, 'Pay ₹25')).toBeDisabled();
  await sandbox.control('stopFailing');
  await joinDrawer(page).getByRole('button', { name: 'Retry' }).click();
  await key(page, 'Join ₹80').click();

  await expect(key(page, 'Joining')).toBeVisible();
  await expect(key(page, 'Leave')).toBeVisible();
  expect(await sandbox.requestsOf('joinContest')).toHaveLength(1);

  await page.goBack();
  await expect(own(page)).toHaveCount(2);
  // Once at the start, and once more for what the fees ask of the player now.
  await expect.poll(() => sandbox.requestsOf('getTimeSlottedContestGroup')).toHaveLength(2);
});
