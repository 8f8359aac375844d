/*
 * Follows an invitation from both sides. In the first test a friend signs up with a code in a
 * second browser context, and the inviting player's open page must then show the growing reward.
 * The second test guards contacts: it reads what the sandbox recorded of requests, links and logs,
 * before and after the player allows access. Steps in the sandbox stand between those on the page,
 * so their order matters.
 */
import { KABIR, NEWCOMER } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { key, tapAgain } from './player.ts';
import { signInByHand } from './signInByHand.ts';

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });

test('a friend comes with a code, and both earn', async ({ page, browser, sandbox, openAs }) => {
  // Two players go through a whole sign-up here, so the time limit is tripled.
  test.slow();
  await openAs(KABIR, '/home?homeScreenTab=rewards');
  await expect(page.getByText('0', { exact: true }).first()).toBeVisible();
  const code = await page.getByRole('button', { name: /^Copy code/ }).innerText();

  // A context of its own shares no cookies or storage with the first player, who stays signed in
  // on the other page.
  const context = await browser.newContext();
  const friend = await context.newPage();
  await friend.goto('/');
  await friend.getByRole('button', { name: /referral code/ }).click();
  await friend.getByPlaceholder('Enter referral code').fill(code);
  await expect(friend.getByText('Sign up and collect ₹100')).toBeVisible();
  await signInByHand(friend, NEWCOMER);
  await expect(friend.getByText('Is here!')).toBeVisible();
  await expect(friend.getByText('₹100')).toBeVisible();
  await friend.getByRole('button', { name: 'Continue' }).click();
  await friend.getByPlaceholder('Enter your username').fill('anil');
  await tapAgain(key(friend, 'Confirm'));
  await friend.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  await expect(dialog(friend, 'Enjoy your bonus').getByText('100', { exact: true })).toBeVisible();
  await friend.getByRole('button', { name: "I'm ready" }).click();
  await dialog(friend, 'Daily Rewards').getByRole('button', { name: 'Close' }).click();
  await friend.getByRole('button', { name: 'Account' }).click();
  await expect(friend.locator('section').filter({ hasText: 'Bonus Cash' }).last()).toContainText('100');
  await context.close();

  // The first page has been open since before the friend signed up. It is not reloaded, so coming
  // back to the app has to bring the referral into sight.
  await sandbox.comeBack();
  await expect(page.getByRole('heading', { name: 'My referrals (1)' })).toBeVisible();
  await expect(page.getByText('₹10', { exact: true })).toHaveCount(3);

  // The friend's deposit is set directly in the sandbox, without playing it through on the
  // friend's page.
  await sandbox.control('setFriend', { phone: KABIR, username: 'anil', steps: ['first_deposit_made'] });
  await sandbox.comeBack();
  await expect(page.getByText('₹60', { exact: true }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Remind anil' }).click();
  await expect(page.getByText('Notified!')).toBeVisible();
  await expect(page.getByText('Refreshes in 24hrs')).toBeVisible();
});

test('no contact leaves the phone before the player agrees, and none gets into a log', async ({
  page,
  sandbox,
  openAs,
}) => {
  // The two numbers of the first contact are one number written in two ways. Both come to
  // +919876500011, which is expected in the list just once.
  const contacts = [
    { name: 'anil', numbers: ['098765 00011', '+91 98765 00011'] },
    { name: 'Arun', numbers: ['98765 00012'] },
  ];
  await sandbox.control('setPhone', { contacts, contactsPermission: 'permanentlyDenied' });
  // A function, since the requests are read anew at each check.
  const asked = () => sandbox.requestsOf('checkContactsForReferral');
  await openAs(KABIR, '/home?homeScreenTab=rewards');
  await page.getByRole('button', { name: 'Invite', exact: true }).click();
  await expect(page.getByText('Only you send invitations.')).toBeVisible();
  // Opening the invitation page alone must neither send a request nor touch the contacts.
  expect([await asked(), await sandbox.sink('contacts')]).toEqual([[], []]);

  await page.getByRole('button', { name: 'Allow' }).click();
  // After a permanent refusal the system does not ask again, so the button leads to the phone's
  // settings.
  await expect.poll(() => sandbox.sink('contacts')).toEqual(['settings']);
  // The player grants access while the app is in the background. Returning to the front must be
  // enough to load the list, with a single request.
  await sandbox.control('setPhone', { isInForeground: false, contactsPermission: 'granted' });
  await sandbox.control('setPhone', { isInForeground: true });
  await expect(page.getByText('+919876500011')).toHaveCount(1);
  expect(await asked()).toHaveLength(1);

  const search = page.getByPlaceholder('Search');
  // Capitals do not matter: RU finds Arun and hides anil.
  await search.fill('RU');
  await expect(page.getByText('anil')).toHaveCount(0);
  await page.getByRole('button', { name: 'Show everybody' }).click();
  await expect(page.getByText('anil')).toBeVisible();
  await expect(search).toHaveValue('RU');
  // Showing everybody keeps the old search text, yet the next key replaces it: the field holds
  // "a", not "RUa".
  await page.keyboard.type('a');
  await expect(search).toHaveValue('a');
  await page.getByRole('button', { name: 'Invite Arun' }).click();
  // The link has to be on its way before the logs are read, so that whatever the invitation writes
  // is in them.
  await expect.poll(async () => (await sandbox.sink('link')).length).toBe(1);
  // 98765000 begins both contacts' numbers when written without spaces or country code, so one
  // pattern covers the two.
  for (const sink of ['log', 'crash', 'native', 'rum'])
    expect(JSON.stringify(await sandbox.sink(sink))).not.toMatch(/anil|Arun|98765000/);
});
