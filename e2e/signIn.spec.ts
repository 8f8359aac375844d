/*
 * Takes a player in a browser from the phone number through the one-time code to the name, and
 * compares the screen with the requests that were sent. These are read in the browser by
 * followRequests, or from the sandbox's own record. Faults, the clock and the phone's messages are
 * set through sandbox.control before the step that has to meet them, so the order of calls
 * matters. The code 123456 is the right one, 000000 a wrong one.
 */
import { KABIR, NEWCOMER } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { expectMessageAbove, key, tapAgain } from './player.ts';
import { signInByHand } from './signInByHand.ts';

const number = (page: Page) => page.getByLabel('Enter Phone Number');
const code = (page: Page) => page.getByLabel('One-time code');

async function chooseName(page: Page, name: string) {
  await page.getByPlaceholder('Enter your username').fill(name);
  // It stands where the key of the page before stood.
  await tapAgain(key(page, 'Confirm'));
  await expect(page.getByText(`Hey ${name}!`)).toBeVisible();
}

/** What the app has sent to the API, with its variables. */
function followRequests(page: Page) {
  const sent: { operationName: string; variables: { opts?: Record<string, unknown> } }[] = [];
  page.on('request', (request) => {
    // The address is checked first, because postDataJSON throws on a body that is not JSON.
    if (request.url().endsWith('/query')) sent.push(request.postDataJSON());
  });
  // The filter runs anew at each call, so it also sees requests that came in later. The array
  // itself is handed out so that a test can empty it.
  return { sent, of: (name: string) => sent.filter(({ operationName }) => operationName === name) };
}

test('a new player signs in, and is still signed in on the next days', async ({ page, sandbox }) => {
  const requests = followRequests(page);
  await page.goto('/');
  await signInByHand(page, NEWCOMER);
  await chooseName(page, 'ravi12');
  // On an array toMatchObject compares the length as well, so a second request for a code would
  // fail here.
  expect(requests.of('requestOTPForSignInUp')).toMatchObject([
    { variables: { opts: { phoneNumber: NEWCOMER } } },
  ]);
  expect(requests.of('signInUpUser')).toHaveLength(1);
  expect(requests.of('signInUpUser')[0]?.variables.opts).not.toHaveProperty('forceCheckFingerprint');

  // Runs in each document loaded from here on, before the page's own scripts. So the observer also
  // catches a sign-in form that shows during the start and is gone again when the greeting
  // appears.
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.querySelector('[autocomplete="tel-national"]')) Object.assign(window, { sawSignIn: true });
    }).observe(document, { childList: true, subtree: true });
  });
  const home = page.getByText('Hey ravi12!');
  const nights = [
    undefined,
    { takesEffect: true, cut: true },
    { error: 'database is away' },
    { status: 401 },
  ];
  for (const fault of nights) {
    // The app is closed overnight.
    await page.goto('about:blank');
    // Empties the very array that requests.of reads, or the refreshes of one night would count for
    // the next.
    requests.sent.length = 0;
    await sandbox.control('moveClock', { seconds: 86_400 });
    if (fault) await sandbox.control('failNext', { operation: 'refreshToken', ...fault });
    await page.goto('/');
    await expect(home).toBeVisible();
    // A failed refresh is repeated once: the first night has no fault and gives 1 request, the
    // three others give 2. The player sees the greeting either way.
    expect(requests.of('refreshToken')).toHaveLength(fault ? 2 : 1);
  }
  expect(await page.evaluate(() => 'sawSignIn' in window)).toBe(false);
});

test('digits typed over a refused code begin a new one, and one that got lost is sent again by its key', async ({
  page,
  sandbox,
}) => {
  const requests = followRequests(page);
  await page.goto('/');
  await number(page).fill('9876543210');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(code(page)).toBeFocused();
  // The keyboard offers the last message whole.
  await page.keyboard.insertText('For 9876543210: 000000 is your Tarvelin code');
  await expect(code(page)).toHaveAttribute('aria-invalid', 'true');
  // Set after 000000 was refused, so that it meets the next code and not the first.
  await sandbox.control('failNext', { operation: 'signInUpUser', cut: true });
  await page.keyboard.type('123456');
  await expect(page.getByRole('status')).toContainText('Please check your internet');
  await expect(code(page)).toHaveAttribute('aria-invalid', 'false');
  await page.getByRole('button', { name: 'Verify' }).click();
  await chooseName(page, 'ravi12');
  const codes = requests.of('signInUpUser').map(({ variables }) => variables.opts?.verificationCode);
  // One refused, one lost, and the lost one again after the tap on Verify.
  expect(codes).toEqual(['000000', '123456', '123456']);
});

test('on a small phone a message leaves the key in sight that the player needs next', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/');
  await number(page).fill('98765');
  await key(page, 'Continue').click();
  await expectMessageAbove(key(page, 'Continue'), 'Please enter a valid phone number');
  await number(page).fill('9876543210');
  await tapAgain(key(page, 'Continue'));
  await code(page).pressSequentially('000000');
  await expectMessageAbove(key(page, 'Verify'), 'This code is not right');
});

test('a refused code is followed by a new one, and by the last one where there is none', async ({
  page,
  sandbox,
}) => {
  await page.goto('/');
  await number(page).fill('9876543210');
  await key(page, 'Continue').click();
  // Continue above brought message 1. Each refused code with a new Continue adds one, so the
  // rounds count 2, 3 and 4. The last round adds none and stays at 4, and the player is told to
  // wait.
  for (const codes of [2, 3, 4, 4]) {
    await code(page).pressSequentially('000000');
    await expect(code(page)).toHaveAttribute('aria-invalid', 'true');
    await key(page, 'Back').click();
    await tapAgain(key(page, 'Continue'));
    await expect(code(page)).toBeFocused();
    expect(await sandbox.sink('messages')).toHaveLength(codes);
  }
  await expect(page.getByRole('status')).toContainText('Try again in 10 min');
  await code(page).pressSequentially('123456');
  await chooseName(page, 'ravi12');
});

test('the phone ends the app while the player looks for the code', async ({ page, sandbox }) => {
  // The fake clock has to be there before the page loads, or the page's timers would run on real
  // time and runFor below would not move them.
  await page.clock.install();
  await page.goto('/');
  // Typed with country code, spaces and Devanagari digits: २१० is 210, so the number comes out as
  // 98765 43210.
  await number(page).pressSequentially('+91 98765 43२१०');
  await page.getByRole('button', { name: 'Got a referral code?' }).click();
  await page.getByPlaceholder('Enter referral code').fill('ABC123');
  await key(page, 'Continue').click();
  await expect(code(page)).toBeFocused();
  await page.keyboard.type('987');
  await page.clock.runFor(31_000);
  await page.getByRole('button', { name: 'Resend OTP' }).click();
  // Leaves 12 only if the resend emptied the field; with the old digits kept it would read 98712.
  await page.keyboard.type('12');
  await expect(code(page)).toHaveValue('12');

  // A second page of the same context shares its localStorage but not the first page's memory, as
  // when the phone starts the app again.
  const next = await page.context().newPage();
  await page.close();
  await next.goto('/');
  await expect(next.getByText('+91 98765 43210')).toBeVisible();
  await key(next, 'Back').click();
  await expect(number(next)).toHaveValue('98765 43210');
  await tapAgain(key(next, 'Continue'));
  await expect(code(next)).toBeFocused();
  const text = 'For 9876543210: 123456 is your Tarvelin code';
  // Nobody hears a message that comes before the page listens.
  await expect(async () => {
    await sandbox.control('tellPhone', { event: 'sms', data: text });
    await expect(next.getByText('Is here!')).toBeVisible({ timeout: 2000 });
  }).toPass();
  // The first Continue and the resend make two; Continue after Back on the new page adds no third.
  expect(await sandbox.requestsOf('requestOTPForSignInUp')).toHaveLength(2);
  expect(await sandbox.requestsOf('signInUpUser')).toMatchObject([{ opts: { referralCode: 'ABC123' } }]);
  expect(await next.evaluate(() => JSON.stringify(localStorage))).not.toContain('9876543210');
});

test('the present name is not sent again, and a message goes with what it was about', async ({
  page,
  sandbox,
  openAs,
}) => {
  await page.goto('/');
  await number(page).fill('9876543210');
  await page.getByRole('button', { name: 'Got a referral code?' }).click();
  const friend = page.getByPlaceholder('Enter referral code');
  await friend.fill('NOBODY');
  await key(page, 'Continue').click();
  await expect(page.getByRole('status')).toHaveText('Cannot sign-in with invalid Referral code');
  await friend.fill('ABC123');
  // Before it would go by itself.
  await expect(page.getByRole('status')).toBeEmpty({ timeout: 3000 });

  await openAs(KABIR, '/home/setUsername');
  const name = page.getByPlaceholder('Enter your username');
  await expect(name).toHaveValue('Kabir');
  await expect(key(page, 'Confirm')).toBeDisabled();
  // Enter has to do as little as the disabled key: a save of Kabir would show up in the list
  // below.
  await name.press('Enter');
  await name.fill('Kabir7');
  await key(page, 'Confirm').click();
  await expect(name).toBeHidden();
  const saved = (await sandbox.requestsOf('UpdateUsername')).filter(({ validateOnly }) => !validateOnly);
  expect(saved).toEqual([{ username: 'Kabir7', validateOnly: false }]);
});

test('a right code whose session is refused leads back to the number', async ({ page, sandbox }) => {
  // Set for the request after the code: the code itself is accepted, and asking for the user is
  // what fails.
  await sandbox.control('failNext', { operation: 'CurrentUser', times: 5, error: 'user not found' });
  await page.goto('/');
  await signInByHand(page, NEWCOMER);
  await expect(page.getByRole('status')).toHaveText('Something went wrong, please try again');
  await expect(code(page)).toBeHidden();
  await expect(number(page)).toHaveValue('98765 43210');
  await tapAgain(key(page, 'Continue'));
  await code(page).pressSequentially('123456');
  await chooseName(page, 'ravi12');
});

test('a break of the network gives the same page back, down to the digits', async ({ page, sandbox }) => {
  await page.goto('/');
  await number(page).fill('9876543210');
  await page.getByRole('button', { name: 'Continue' }).click();
  await code(page).pressSequentially('1234');
  await sandbox.control('setPhone', { isOnline: false });
  await expect(page.getByText('No internet connection found')).toBeVisible();
  // A back event during the break must not leave the code page underneath: 1234 is still there,
  // and 56 completes 123456.
  await sandbox.control('tellPhone', { event: 'back' });
  await sandbox.control('setPhone', { isOnline: true });
  await expect(page.getByText('No internet connection found')).toBeHidden();
  await expect(code(page)).toHaveValue('1234');
  await page.keyboard.type('56');
  await chooseName(page, 'ravi12');
});
