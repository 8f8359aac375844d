/*
 * Runs the outage notifier inside a whole test phone against a sandbox server, under a fake clock.
 * Each test makes the server refuse requests, lets time pass, and then reads the state or counts
 * the `getLatestVersion` requests, which are how the notifier asks whether the server is open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { showSignInError } from '../../auth/signIn/showSignInError.tsx';
import { signInNotifierProvider } from '../../auth/signIn/signIn.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { outageProvider } from './outage.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T10:10:00Z') });
  // Vitest runs the returned function after each test, so the real clock comes back.
  return () => vi.useRealTimers();
});

async function open() {
  const phone = await new TestPhone().signIn();
  const { container } = phone.start();
  await settle();
  // Listening builds the notifier, which from then on follows the last API error.
  container.listen(outageProvider, () => {});
  const ask = () => container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  return { phone, container, ask, outage: () => container.read(outageProvider) };
}

// The refused `CurrentUser` request makes the notifier ask once itself. That answer is good, so
// the state stays null, and the count of 1 shows that nothing was asked before.
test('one refusal closes nothing', async () => {
  const { phone, ask, outage } = await open();
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', status: 503 });
  ask();
  await pass(1000);
  expect([outage(), (await phone.received('getLatestVersion')).length]).toEqual([null, 1]);
});

// The failed sign-in would show a message of its own. The list is empty because the notifier
// withdraws that text once the outage is confirmed.
test('whoever signs in while the server is closed reads that, and nothing else', async () => {
  const { phone, container, outage } = await open();
  container.listen(signInNotifierProvider, (state) => {
    if (state.kind === 'error') showSignInError(container, state.error);
  });
  await phone.sandbox.control('setOutage', { retryAfter: 120, seconds: 100 });
  container.notifier(signInNotifierProvider).requestOtp(false, '+919000000001');
  await pass(1000);
  expect([outage()?.retryAfter, container.read(messagesProvider)]).toEqual([120, []]);
});

// Here the notifier is built only after the failure, so it must find the error by reading it after
// its build, not by listening.
test('a server that was closed before the app could follow it closes the app, too', async () => {
  const phone = await new TestPhone().signIn();
  const { container } = phone.start();
  await settle();
  await phone.sandbox.control('setOutage', { retryAfter: 120, seconds: 100 });
  container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  await pass(1000);
  container.listen(outageProvider, () => {});
  await pass(1000);
  expect(container.read(outageProvider)?.retryAfter).toBe(120);
});

test('a closed server is asked again when it is expected back, and when the player returns', async () => {
  const { phone, ask, outage } = await open();
  await phone.sandbox.control('setOutage', { retryAfter: 120, seconds: 100 });
  ask();
  await pass(1000);
  expect(outage()?.retryAfter).toBe(120);
  phone.setForeground(false);
  phone.setForeground(true);
  await pass(1000);
  expect(outage()?.retryAfter).toBe(120);
  const asked = (await phone.received('getLatestVersion')).length;
  // The return to the foreground has asked again and started a new timer of 120 to 180 seconds.
  // Now 119 seconds have passed since then, too few for any random delay.
  await pass(118_000);
  expect(await phone.received('getLatestVersion')).toHaveLength(asked);
  // In total 181 seconds after the return, even the longest delay is over: exactly one more
  // request went out, and its success opened the app.
  await pass(62_000);
  expect([outage(), (await phone.received('getLatestVersion')).length]).toEqual([null, asked + 1]);
});
