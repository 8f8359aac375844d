/*
 * Checks how long a session lasts and how it ends. The first test lets short-lived tokens run out
 * again and again, takes the phone offline and finally ends the session on the server. The second
 * has the server refuse tokens until the player has logged out.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { expectMessageAbove, key } from './player.ts';
import { signInByHand } from './signInByHand.ts';

test('a player stays signed in until the server ends the session', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setTokenLifetime', { seconds: 20 });
  // The page's clock is replaced before the app opens, so that the app's timers run on it from the
  // start.
  await page.clock.install();
  await openAs(KABIR);
  const home = page.getByRole('heading', { name: 'Hey Kabir!' });
  await expect(home).toBeVisible();

  // Home brings its promotion up to date whenever the app comes to the front.
  for (let visit = 1; visit <= 6; visit += 1) {
    // The page and the sandbox keep separate clocks, and both must move by the same 10 seconds.
    // Six visits make 60 seconds, three lifetimes of a 20-second token, so more than one refresh
    // is expected.
    await page.clock.runFor(10_000);
    await sandbox.control('moveClock', { seconds: 10 });
    // Counted before coming back, so that exactly one new request is expected for each visit.
    const before = (await sandbox.requestsOf('getContestPromotionTheme')).length;
    await sandbox.comeBack();
    await expect
      .poll(async () => (await sandbox.requestsOf('getContestPromotionTheme')).length)
      .toBe(before + 1);
  }
  expect((await sandbox.requestsOf('refreshToken')).length).toBeGreaterThan(1);
  await page.reload();
  await expect(home).toBeVisible();
  const offline = page.getByText('No internet connection found');
  await sandbox.control('setPhone', { isOnline: false });
  await expect(offline).toBeVisible();
  await sandbox.control('setPhone', { isOnline: true });
  await expect(offline).toBeHidden();
  await expect(home).toBeVisible();

  await sandbox.control('endSession', { phone: KABIR });
  await sandbox.comeBack();
  await expectMessageAbove(key(page, 'Continue'), 'Your session has ended. Please sign in again');
});

test('a server that refuses every token leaves the player a way to sign in again', async ({
  page,
  sandbox,
  openAs,
}) => {
  // A thousand refusals outlast whatever the app retries. They end only with stopFailing, before
  // the player signs in again.
  for (const operation of ['CurrentUser', 'refreshToken'])
    await sandbox.control('failNext', { operation, times: 1000, status: 401 });
  await openAs(KABIR);
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByLabel('Enter Phone Number')).toBeVisible();
  await sandbox.control('stopFailing');
  await signInByHand(page, KABIR);
  await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeVisible();
});
