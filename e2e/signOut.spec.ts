/*
 * Logs players out while a payment request is still unanswered, and checks that the result finds
 * them when they sign in again. failNext holds the answer back for 25 seconds, so the logout falls
 * between sending and hearing. Each test waits for the request to arrive before it leaves the
 * page, and at the end compares what the sandbox recorded: one booking for each player, or one
 * join request.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { joinDrawer, key, tapAgain } from './player.ts';
import { signInByHand } from './signInByHand.ts';

async function logOut(page: Page) {
  await key(page, 'Home').click();
  await key(page, 'Menu').click();
  await key(page, 'Settings').click();
  await key(page, 'Log out').click();
  await key(page.getByRole('dialog'), 'Yes').click();
}

async function openWithdrawal(page: Page) {
  await key(page, 'Account').click();
  await key(page, 'Withdraw').click();
}

async function withdraw(page: Page, amount: string) {
  await page.getByLabel('Withdrawal Amount').fill(amount);
  await page.getByLabel('Enter UPI ID').fill('asha@upi');
  await page.getByLabel('Enter name on UPI').fill('Asha Rao');
  await key(page, 'Confirm').click();
}

/**
 * The ledger may hold older lines of this type, so the test takes the count before and compares
 * with it afterwards.
 */
const bookings = async (sandbox: Sandbox, phone: string, type: string) =>
  (await sandbox.control<{ type: string }[]>('readLedger', { phone })).filter((line) => line.type === type)
    .length;

const payout = (page: Page) => page.getByRole('heading', { name: /^(Processing|Withdrawal completed)$/ });

test('who logs out during a withdrawal reads what became of it, and somebody else withdraws in between', async ({
  page,
  openAs,
  sandbox,
}) => {
  test.slow();
  for (const phone of [KABIR, ISHAAN]) {
    await sandbox.control('setAccount', { phone, primeStatus: 'prime' });
    await sandbox.control('setBalances', { phone, winnings: 800 });
  }
  const before = await bookings(sandbox, KABIR, 'withdrawal_placed');
  const beforeOther = await bookings(sandbox, ISHAAN, 'withdrawal_placed');
  // Has to be set before Kabir confirms, as it applies to the next request of this operation.
  await sandbox.control('failNext', {
    operation: 'createWithdrawalWithUPI',
    takesEffect: true,
    delay: 25_000,
  });
  await openAs(KABIR);
  await openWithdrawal(page);
  await withdraw(page, '300');
  await expect.poll(() => sandbox.requestsOf('createWithdrawalWithUPI')).toHaveLength(1);
  await key(page, 'Back').click();
  await logOut(page);
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  expect(kept).toContain('withdrawal');
  // What is kept for Kabir may mention the withdrawal, but not the UPI ID or the name, both of
  // which contain asha.
  expect(kept).not.toMatch(/asha/i);

  await signInByHand(page, ISHAAN);
  await openWithdrawal(page);
  // Kabir's 300 must not turn up in Ishaan's form.
  await expect(page.getByLabel('Withdrawal Amount')).toHaveValue('');
  await withdraw(page, '200');
  await expect(payout(page)).toBeVisible();
  await key(page, 'Close').last().click();
  await logOut(page);

  await signInByHand(page, KABIR);
  await openWithdrawal(page);
  await expect(payout(page)).toBeVisible();
  // Opening the page again shows the payout without placing it a second time.
  expect(await bookings(sandbox, KABIR, 'withdrawal_placed')).toBe(before + 1);
  expect(await bookings(sandbox, ISHAAN, 'withdrawal_placed')).toBe(beforeOther + 1);
});

test('who logs out while they join find their place, and pay its fee once', async ({
  page,
  openAs,
  sandbox,
}) => {
  await sandbox.control('setJoins', { outcome: 'assigned', seconds: 60 });
  await sandbox.control('failNext', { operation: 'joinContest', takesEffect: true, delay: 25_000 });
  await sandbox.control('setBalances', { phone: ISHAAN, deposit: 500 });
  await openAs(ISHAAN);
  const own = page.getByRole('button', { name: /^Open your tournament on/ });
  await key(page, /^Join for/)
    .first()
    .click();
  await tapAgain(key(joinDrawer(page), /^Join ₹/));
  await expect.poll(() => sandbox.requestsOf('joinContest')).toHaveLength(1);
  await page.keyboard.press('Escape');
  await expect(key(page, 'Joining')).toBeVisible();
  await logOut(page);
  await signInByHand(page, ISHAAN);
  // The clock moves once the app has asked after the pending join. The 60 seconds then match those
  // given to setJoins, and the place is assigned.
  await expect.poll(async () => (await sandbox.requestsOf('getContestRequest')).length).toBeGreaterThan(0);
  await sandbox.control('moveClock', { seconds: 60 });
  await expect(own).toHaveCount(1);
  expect(await sandbox.requestsOf('joinContest')).toHaveLength(1);
});
