/*
 * Has the server put names, phone numbers, codes and bank details into its error messages, then
 * searches what the app passed on to four sinks. The path goes through sign-in, a payment, a
 * withdrawal and a reload, with one refusal planted in each. Every refusal is seen on the screen
 * or survived before the next step, and the search comes last, when all of it has had the chance
 * to be sent.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { checkout, key, tapAgain } from './player.ts';

test('what is sent to other services names nobody, even when the server does', async ({ page, sandbox }) => {
  // Triples the timeout for this long path.
  test.slow();
  // Has to be called before the tap that sends the operation. Only the next call fails, so the
  // same tap repeated gets through.
  const refuse = (operation: string, error: string) => sandbox.control('failNext', { operation, error });
  // The monitoring is switched on before the first page loads, or there would be little to search.
  for (const [name, value] of Object.entries({ enable_data_dog: 'true', datadog_min_priority: '1' }))
    await sandbox.control('setConfig', { key: name, value });
  await sandbox.control('setAccount', { phone: KABIR, primeStatus: 'prime' });
  // Enough to cover the 300 that are withdrawn further down.
  await sandbox.control('setBalances', { phone: KABIR, winnings: 800 });

  await refuse('requestOTPForSignInUp', 'No code for +91 90000 00001 yet');
  await page.goto('/');
  await page.getByLabel('Enter Phone Number').fill('9000000001');
  await key(page, 'Continue').click();
  await expect(page.getByRole('status')).toContainText('90000 00001');
  await tapAgain(key(page, 'Continue'));
  // The monitoring joins a moment after the first page.
  await expect.poll(async () => (await sandbox.sink('rum')).length).toBeGreaterThan(0);
  // The same phone number in Devanagari digits, which a filter for 0 to 9 alone would let through.
  await refuse('signInUpUser', 'Devika, ९०००० ००००१ cannot use it: 482913 was your code');
  const code = page.getByLabel('One-time code');
  await code.pressSequentially('482913');
  await expect(page.getByRole('status')).toContainText('cannot use it');
  await code.pressSequentially('123456');

  await key(page, 'Account').click();
  await refuse('createJuspayOrderForRMG', 'The bank of KABIR (kabir@okbank, 9000-000-001) does not answer');
  await key(page, '+ Add Cash').click();
  await page.getByRole('button', { name: '₹500' }).click();
  const pay = page.getByRole('main').getByRole('button', { name: /^Pay/ });
  await pay.click();
  await expect(page.getByText(/does not answer/).first()).toBeVisible();
  await tapAgain(pay);
  await key(checkout(page), 'Pay').click();
  await page
    .getByRole('dialog', { name: 'Transaction Status' })
    .getByRole('button', { name: 'Continue' })
    .click();

  await key(page, 'Withdraw').click();
  await page.getByLabel('Withdrawal Amount').fill('300');
  await page.getByLabel('Enter UPI ID').fill('asha@upi');
  await page.getByLabel('Enter name on UPI').fill('Asha Rao');
  await refuse('createWithdrawalWithUPI', 'PAN ABCDE 1234 F is not of ASHA RAO, account 5010 0123 4567');
  await key(page, 'Confirm').click();
  await expect(page.getByText(/is not of ASHA/).first()).toBeVisible();

  await tapAgain(key(page, 'Confirm'));
  await expect(page.getByRole('heading', { name: /^(Processing|Withdrawal completed)$/ })).toBeVisible();

  // The reload asks for the current user, so this refusal comes while the app starts. The app has
  // to go on and still know the name typed earlier.
  await refuse('CurrentUser', 'Devika Nair and Asha Rao share a phone');
  // The browser's history follows a moment later.
  await expect(page).not.toHaveURL(/withdrawal/);
  await page.reload();
  await key(page, 'Withdraw').click();
  await expect(page.getByLabel('Enter name on UPI')).toHaveValue('Asha Rao');
  // The rejection happens in a timer, after evaluate has returned, so it reaches the page as an
  // unhandled error and does not fail the test here.
  await page.evaluate(() => void setTimeout(() => Promise.reject(new Error('Nobody pays ASHA'))));
  await expect.poll(async () => JSON.stringify(await sandbox.sink('crash'))).toContain('Nobody pays');

  const told = ['log', 'crash', 'native', 'rum'].map((sink) => sandbox.sink(sink));
  // The order of the sinks matters: `others` holds crash, native and rum, so others[0] is crash
  // and the slice below is the last two.
  const [log, ...others] = (await Promise.all(told)).map((entries) => JSON.stringify(entries));
  // Shows that the sinks did receive something. Empty ones would pass the search for names without
  // proving anything.
  for (const entries of [log, others[0]]) expect(entries).toContain('refuses signInUpUser');
  for (const entries of others.slice(1)) expect(entries).toContain('setUser');
  // Case is ignored, and `0000[ -]?0` finds the number both as 9000000001 and as 90000 00001. The
  // word end after `rao` spares longer words.
  const person = /kabir|asha|rao\b|devika|0000[ -]?0|०००|482913|123456|ABCDE|5010/gi;
  // match gives null when nothing is found. Otherwise it lists every hit, so a failure shows which
  // words got out.
  expect([log, ...others].map((entries) => entries?.match(person))).toEqual([null, null, null, null]);
});
