/*
 * Follows deposits from the wallet through the checkout to their end, be it paid, refused,
 * cancelled, late or never settled, and also covers a balance that changes meanwhile and deposits
 * that are paused. `order` leads from the wallet to the checkout, `status` finds the dialog that
 * tells the outcome, and `ordersOf` reads back what was ordered. A test picks the outcome by a key
 * in the checkout or a command to the sandbox, and moves the sandbox's clock rather than waiting
 * for minutes to pass.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test, wentBackTo } from './app.ts';
import { checkout, key, tapAgain } from './player.ts';

const wallet = '/home?homeScreenTab=wallet';
const status = (page: Page) => page.getByRole('dialog', { name: 'Transaction Status' });
/**
 * Matches any name that begins with Pay, whatever the key says after it.
 */
const payKey = (page: Page) => page.getByRole('main').getByRole('button', { name: /^Pay/ });

/** From the wallet to the checkout. */
async function order(page: Page, amount: string) {
  await page.getByRole('button', { name: '+ Add Cash' }).click();
  // Tries 0 first, which must leave the key disabled. The click below then waits until the real
  // amount has enabled it.
  await page.getByRole('textbox').fill('0');
  await expect(payKey(page)).toBeDisabled();
  await page.getByRole('textbox').fill(amount);
  await payKey(page).click();
}

/** What was asked of the bank. */
const ordersOf = async (sandbox: Sandbox) =>
  (await sandbox.requestsOf('createJuspayOrderForRMG')).map(({ opts }) => opts);

test('cash is added in three taps, and the wallet shows it', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, wallet);
  await expect(page.getByText('₹150', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '+ Add Cash' }).click();
  await page.getByRole('button', { name: '₹500' }).click();
  // A dialog still open here could take the tap meant for the key.
  await expect(page.getByRole('dialog', { name: 'Offer Applied' })).toBeHidden();
  await payKey(page).click();
  await expect(checkout(page).getByLabel('Amount')).toHaveText('₹500.00');
  await key(checkout(page), 'Pay').click();

  await expect(status(page)).toContainText('We are processing your payment');
  await expect(status(page)).toContainText('Your deposit of ₹500 was successful');
  await status(page).getByRole('button', { name: 'Continue' }).click();
  // The ₹150 from the start and the ₹500 just paid.
  await expect(page.getByText('₹650', { exact: true })).toBeVisible();
  // The closed pages have to be out of the history before the reload, which would open them again.
  // Seeing ₹650 once more shows that the new balance outlives the page.
  await wentBackTo(page, 1);
  await page.reload();
  await expect(page.getByText('₹650', { exact: true })).toBeVisible();

  // Compares the whole list, so a second order for the same payment would fail here.
  expect(await ordersOf(sandbox)).toEqual([{ amount: 500, bundleID: 'bundle-500' }]);
  expect(JSON.stringify(await sandbox.sink('log'))).not.toContain('paymentPage');
});

test('a player who is sent to add cash while paying is told once how the payment ended', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await expect(checkout(page)).toBeVisible();
  // The link arrives while the checkout is open, and must neither close it nor cost the player the
  // news of how the payment ended.
  await sandbox.control('tellPhone', { event: 'link', data: 'tarvelin://open/addCash' });
  // Its Back key is the checkout's, whatever lies below that.
  await sandbox.control('setPhone', { isOnline: false });
  // Asks only that the message is in the document, not that it can be seen.
  await expect(page.getByText('No internet connection found')).toBeAttached();
  await sandbox.control('tellPhone', { event: 'back' });
  await expect(checkout(page)).toBeHidden();
  await sandbox.control('setPhone', { isOnline: true });
  await expect(status(page)).toContainText('You cancelled this payment');
  await status(page).getByRole('button', { name: 'Close' }).click();
  // Told once: after Close the status must stay away, and the player is left on the screen for
  // adding cash.
  await expect(status(page)).toBeHidden();
  await expect(page).toHaveURL(/addCash/);
});

test('a player whose deposit failed pays again from there, and the wallet forgets the failure', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await key(checkout(page), 'Bank refuses').click();
  await expect(status(page)).toContainText('Nothing was added to your wallet');
  // Retry leads straight back to the checkout, so neither the wallet nor the amount is gone
  // through again.
  await tapAgain(key(status(page), 'Retry'));
  await key(checkout(page), 'Pay').click();
  await expect(status(page)).toContainText('Your deposit of ₹100 was successful');
  await key(status(page), 'Continue').click();
  await expect(page.getByText('Deposit of ₹100 completed').first()).toBeVisible();
  // Checked after the completed deposit is visible, because a history not yet drawn would also
  // hold no failure and pass at once.
  await expect(page.getByText('Deposit of ₹100 failed')).toHaveCount(0);
  // The refused order and the one made by Retry.
  expect(await ordersOf(sandbox)).toHaveLength(2);
});

test('a player who closes the sheet while the bank decides still reads how it ended', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await checkout(page).getByRole('button', { name: 'Pay, late' }).click();
  await expect(status(page)).toContainText('We are processing your payment');
  await status(page).getByRole('button', { name: 'Close' }).click();
  await expect(status(page)).toBeHidden();
  // Closing the sheet must not stop the app from following the payment. Moving the clock by 30
  // seconds brings the bank's late answer, and the sheet has to come back by itself.
  await sandbox.control('moveClock', { seconds: 30 });
  await expect(status(page)).toContainText('Your deposit of ₹100 was successful');
});

test('a payment whose answer got lost is found; Back closes nothing until then', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await checkout(page).getByRole('button', { name: 'Pay, answer lost' }).click();
  await expect(checkout(page)).toBeHidden();
  // The checkout has gone without an answer, so the key stays busy while the app finds out what
  // happened. Back is pressed in just that state.
  await expect(payKey(page)).toHaveAttribute('aria-busy', 'true');
  await page.goBack();
  await expect(status(page)).toContainText('Your deposit of ₹100 was successful');
  // Typed or tapped, it is the same offer.
  expect(await ordersOf(sandbox)).toEqual([{ amount: 100, bundleID: 'bundle-100' }]);
});

test('Back in the checkout cancels the payment, and another one can begin', async ({ page, openAs }) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await expect(checkout(page)).toBeVisible();
  await page.goBack();
  await expect(status(page)).toContainText('You cancelled this payment');
  await status(page).getByRole('button', { name: 'Close' }).click();
  // A cancelled payment must leave the key ready for use. The checkout opening a second time shows
  // that it does.
  await tapAgain(payKey(page));
  await expect(checkout(page)).toBeVisible();
});

test('a deposit that never settles is called late after 15 minutes, in the wallet and in the history', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await order(page, '100');
  await expect(checkout(page)).toBeVisible();
  // The deposit is left open on purpose. Loading the wallet anew then leaves the checkout behind,
  // so what follows comes from the deposit's record.
  await sandbox.control('settleDeposit', { phone: KABIR, outcome: 'pending' });
  await page.goto(wallet);
  await expect(page.getByText('Deposit of ₹100 is being Processed').first()).toBeVisible();
  // 960 seconds, one minute past the limit of 15, so that the result does not hang on the exact
  // second.
  await sandbox.control('moveClock', { seconds: 16 * 60 });
  const late = page.getByText('Deposit of ₹100 is taking longer than usual').first();
  await late.click();
  await expect(page.getByRole('heading', { name: 'Oops!' })).toBeVisible();
  // The last one in the document, in case another Close lies below the opened dialog.
  await page.getByRole('button', { name: 'Close' }).last().click();
  await page.getByRole('button', { name: 'Transaction History' }).click();
  await page.getByRole('tab', { name: 'Deposits' }).click();
  await expect(page.getByRole('button', { name: 'Deposit Delayed' }).first()).toBeVisible();
});

test('a player who comes back to the wallet sees the money that has come in meanwhile', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, wallet);
  await page.getByRole('button', { name: '+ Add Cash' }).click();
  // The balance changes behind the app's back while the wallet is covered. A deposit of 4,332
  // shows as ₹4,382 because the total also holds ₹50 that is not deposit.
  await sandbox.control('setBalances', { phone: KABIR, deposit: 4332 });
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('₹4,382', { exact: true })).toBeVisible();
});

test('while deposits are paused the screen says so, and nothing on it but Back can be reached', async ({
  page,
  sandbox,
  openAs,
}) => {
  // Set before the app is opened, so the screen finds deposits paused from the start.
  await sandbox.control('pauseFeature', { feature: 'deposit', message: 'Back at 6 pm' });
  await openAs(KABIR, '/home/addCash');
  await expect(page.getByText('Back at 6 pm')).toBeVisible();
  await page.keyboard.press('Tab');
  // After one Tab the focus must lie outside the screen's `main`. For an element inside it,
  // `closest` would find a match and the result would not be null.
  expect(await page.evaluate(() => document.activeElement?.closest('#stage main'))).toBeNull();
  // Asks the browser what a finger would hit at the middle of the key. Both calls use coordinates
  // of the viewport, so they fit together. If something lies over the key, that is what is found,
  // and `contains` gives false.
  const touched = await payKey(page).evaluate((key) => {
    const { x, y, width, height } = key.getBoundingClientRect();
    return key.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
  expect(touched).toBe(false);
  // The one key that must still work: pressing it has to take the notice away.
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByText('Back at 6 pm')).toBeHidden();
});
