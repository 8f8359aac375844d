/*
 * Follows withdrawals from the wallet to the payout, and through double presses, reloads, a pause
 * and a second window. The page is judged by what it shows, and the sandbox by the
 * `createWithdrawalWithUPI` requests it received, which `sent` reads. That count is what proves
 * that one order is not sent twice. Slow answers are arranged with `failNext` just before the
 * press they are meant for, so the order of those two steps matters.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { key, tapAgain } from './player.ts';

const WALLET = '/home?homeScreenTab=wallet';

/**
 * Replaces what the fields hold, so it also works on a form that has remembered an earlier entry.
 */
const fill = async (page: Page, amount: string) => {
  await page.getByLabel('Withdrawal Amount').fill(amount);
  await page.getByLabel('Enter UPI ID').fill('asha@upi');
  await page.getByLabel('Enter name on UPI').fill('Asha Rao');
};
const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm' });
const withdraw = (page: Page) => key(page, 'Withdraw');
/**
 * Label and amount follow each other without a space, because the text of neighbouring elements is
 * joined as it stands.
 */
const winnings = (page: Page, amount: string) => page.getByText(`Winnings Cash₹${amount}`);

const sent = (sandbox: Sandbox) => sandbox.requestsOf('createWithdrawalWithUPI');

test('a winner verifies an identity, withdraws, and sees the money arrive', async ({
  page,
  openAs,
  sandbox,
}) => {
  // The payout is looked for every 15 seconds.
  test.slow();
  // Without a PAN the wallet offers to verify the player first, which is where this test begins.
  await sandbox.control('setAccount', { phone: KABIR, panNumber: null, primeStatus: 'non_prime' });
  await openAs(KABIR, WALLET);
  await expect(page.getByText('Min ₹100')).toBeVisible();
  await page.getByRole('button', { name: 'Verify KYC' }).click();
  await page.getByLabel('Full Name').fill('Asha Rao');
  // `confirmPan` in the sandbox refuses whatever is not 10 characters long. This entry has 12, so
  // the two hyphens must be dropped before it is sent.
  await page.getByLabel('PAN Number').fill('qwert-1234-y');
  // A click lands in the middle of an element unless told otherwise; this one is kept to the
  // beginning of the sentence.
  await page.getByText('I accept the').click({ position: { x: 5, y: 5 } });
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('heading', { name: 'Your identity is verified' })).toBeVisible();
  // The wallet below has a key of this name, too.
  await tapAgain(withdraw(page).last());
  await fill(page, '300');
  // Of 300, 30 percent is held back: 90 as TDS, which leaves 210.
  await expect(page.getByText('You receive₹210')).toBeVisible();
  await expect(page.getByText('TDS₹90')).toBeVisible();
  await confirm(page).click();
  await expect(page.getByRole('heading', { name: 'Processing' })).toBeVisible();
  // The request names the full 300, while the messages about the payout name the 210 that arrive.
  expect(await sent(sandbox)).toEqual([
    { amount: 300, upi: 'asha@upi', upiName: 'Asha Rao', walletType: 'winnings' },
  ]);
  await page.getByRole('button', { name: 'Close' }).last().click();
  // The balance is down to 500 while the payout still runs, and must read the same after it is
  // completed and after a reload: the money leaves once.
  await expect(winnings(page, '500')).toBeVisible();
  const running = page.getByText('Withdrawal of ₹210 is being Processed');
  await expect(running).toBeVisible();
  // This moves the sandbox's clock, not the page's. The page still looks every 15 real seconds,
  // hence a limit of 20 seconds below.
  await sandbox.control('moveClock', { seconds: 10 });
  await expect(running).toHaveCount(0, { timeout: 20_000 });
  await expect(page.getByText('Withdrawal of ₹210 completed').first()).toBeVisible();

  await page.reload();
  await expect(winnings(page, '500')).toBeVisible();
  await expect(page.getByText('Withdrawal of ₹210 completed').first()).toBeVisible();
  await withdraw(page).click();
  await expect(page.getByLabel('Enter UPI ID')).toHaveValue('asha@upi');
});

test('a player who leaves the page and comes back finds the running withdrawal', async ({
  page,
  openAs,
  sandbox,
}) => {
  await sandbox.control('setAccount', { phone: KABIR, primeStatus: 'dirty' });
  await openAs(KABIR, WALLET);
  await withdraw(page).click();
  await fill(page, '300');
  // The delay leaves time to go back and return while the answer is still outstanding.
  await sandbox.control('failNext', { operation: 'createWithdrawalWithUPI', takesEffect: true, delay: 8000 });
  // Two quick presses must make one request, as the count of 1 further down confirms.
  await confirm(page).dblclick();
  await expect(confirm(page)).toHaveAttribute('aria-busy', 'true');
  await page.getByRole('button', { name: 'Back' }).click();
  await tapAgain(withdraw(page));
  await expect(confirm(page)).toHaveAttribute('aria-busy', 'true');
  await expect(page.getByLabel('Withdrawal Amount')).toHaveValue('300');
  await expect(page.getByRole('heading', { name: 'Processing' })).toBeVisible();
  expect(await sent(sandbox)).toHaveLength(1);

  // One a day is all that this player has.
  await page.getByRole('button', { name: 'Close' }).last().click();
  await withdraw(page).click();
  await fill(page, '100');
  await confirm(page).click();
  // The refusal comes without a new request: the count stays at 1.
  await expect(page.getByRole('status').filter({ hasText: 'used up your UPI' })).toHaveCount(2);
  expect(await sent(sandbox)).toHaveLength(1);
});

test('paused withdrawals can be read about, and reached by no key', async ({ page, openAs, sandbox }) => {
  await sandbox.control('pauseFeature', { feature: 'withdrawal', message: 'Back at 6 pm' });
  await openAs(KABIR, WALLET);
  await withdraw(page).click();
  await expect(page.getByText('Back at 6 pm')).toBeVisible();
  // Eight steps go well past the three fields of the form, so a field that is merely covered would
  // get the focus and be noticed.
  for (let step = 0; step < 8; step += 1) {
    await page.keyboard.press('Tab');
    await expect(page.locator('input:focus')).toHaveCount(0);
  }
  await sandbox.control('resumeFeature', { feature: 'withdrawal' });
  await page.getByRole('button', { name: 'Back' }).click();
  await withdraw(page).click();
  await fill(page, '300');
  await expect(confirm(page)).toBeEnabled();
});

test('a running withdrawal is found after the app was closed, and from another window', async ({
  page,
  openAs,
  sandbox,
  context,
}) => {
  await sandbox.control('setAccount', { phone: KABIR, primeStatus: 'prime' });
  await openAs(KABIR, WALLET);
  await withdraw(page).click();
  await fill(page, '300');
  await sandbox.control('failNext', { operation: 'createWithdrawalWithUPI', delay: 9000 });
  await confirm(page).click();
  // The request must have reached the sandbox before the reload, which could otherwise cut it off
  // and leave no withdrawal to find.
  await expect.poll(() => sent(sandbox)).toHaveLength(1);
  await page.reload();
  await expect(confirm(page)).toHaveAttribute('aria-busy', 'true');
  await expect(page.getByLabel('Withdrawal Amount')).toHaveValue('300');
  await expect(page.getByRole('heading', { name: 'Processing' })).toBeVisible();
  expect(await sent(sandbox)).toHaveLength(1);

  await page.getByRole('button', { name: 'Close' }).last().click();
  // Pages of one context share their storage, so this window belongs to the same signed-in player.
  const other = await context.newPage();
  await other.goto(WALLET);
  // Both forms are filled before either is confirmed, so neither window can learn of the other's
  // withdrawal while it opens.
  for (const window of [page, other]) {
    await withdraw(window).click();
    await fill(window, '200');
    await expect(window.getByText('You receive')).toBeVisible();
  }
  // Keeps the first window's request unanswered while the second window confirms.
  await sandbox.control('failNext', { operation: 'createWithdrawalWithUPI', delay: 3000 });
  await confirm(page).click();
  await confirm(other).click();
  for (const window of [page, other]) {
    await expect(window.getByRole('heading', { name: 'Processing' })).toBeVisible();
  }
  // One from the first half, and one for both windows together. A third would mean that the second
  // window had sent its own.
  expect(await sent(sandbox)).toHaveLength(2);
});
