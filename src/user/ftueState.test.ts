/*
 * Checks that a flag set on the phone survives slow, failed and outdated answers, and reaches the
 * account without needless requests. Phones that share a sandbox share the account, while phones
 * that also share store and preferences stand for one phone after a restart. The clock is faked,
 * so each test decides whether a reload falls before, during or after a send.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { ftueStateNotifierProvider } from './ftueState.ts';

vi.mock('../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => vi.useRealTimers();
});

async function open(phone: TestPhone) {
  const { container } = phone.start();
  const flags = container.notifier(ftueStateNotifierProvider);
  // The listener comes before the load, so that the flags hear of the user when the answer
  // arrives.
  container.listen(ftueStateNotifierProvider, () => {});
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  return { flags, reload: () => container.notifier(currentUserStateNotifierProvider).loadCurrentUser() };
}

test('two flags in a moment both arrive, and then there is silence', async () => {
  const phone = await new TestPhone().signIn();
  const { flags, reload } = await open(phone);
  // The delay keeps the first send under way for a second, so the change after 100 ms and the
  // reload both fall into it.
  await phone.sandbox.control('failNext', { operation: 'updateFTUEState', times: 9, delay: 1000 });
  flags.change({ hasSeenLanguageSelector: true });
  await pass(100);
  flags.change({ hasSeenPracticeFTUE: true });
  await reload();
  await pass(10_000);
  expect(flags.state).toMatchObject({ hasSeenLanguageSelector: true, hasSeenPracticeFTUE: true });
  // The first request carries one flag. The second carries the whole newest state with both, and
  // ten seconds bring no third.
  expect(await phone.received('updateFTUEState')).toHaveLength(2);

  const other = await open(await new TestPhone({ sandbox: phone.sandbox }).signIn());
  expect(other.flags.state).toMatchObject({ hasSeenLanguageSelector: true, hasSeenPracticeFTUE: true });
});

test.each([
  ['could not be sent', { status: 502 }, {}],
  ['could not be sent by a new player', { status: 502 }, { flags: null }],
  ['the server did not take', { body: { data: { updateFTUEStateV2: false } } }, {}],
])('a flag that %s outlives a reload of the user, and goes out with it', async (_, fault, account) => {
  const phone = await new TestPhone().signIn();
  await phone.sandbox.control('setAccount', { phone: KABIR, ...account });
  const { flags, reload } = await open(phone);
  await phone.sandbox.control('failNext', { operation: 'updateFTUEState', ...fault });
  flags.change({ hasTappedPlay: true });
  await pass(500);
  // The new user object wakes the flags notifier, which sends its unsent state instead of taking
  // the account's. That holds for an account whose flags are null too.
  await reload();
  await pass(500);
  expect(flags.state.hasTappedPlay).toBe(true);
  expect(await phone.received('updateFTUEState')).toHaveLength(2);
});

test('a flag that could not be sent is there after a restart, and goes out then', async () => {
  const phone = await new TestPhone().signIn();
  const { flags } = await open(phone);
  phone.setNetwork(false);
  flags.change({ hasSeenPracticeFTUE: true });
  await pass(5000);
  const { store, preferences, sandbox } = phone;
  const offline = new TestPhone({ store, preferences, sandbox });
  offline.setNetwork(false);
  // Without a network no user has been loaded, so the flag can only come from the phone's own
  // storage.
  expect(offline.start().container.read(ftueStateNotifierProvider).hasSeenPracticeFTUE).toBe(true);

  const later = await open(new TestPhone({ store, preferences, sandbox }));
  await pass(500);
  expect(later.flags.state.hasSeenPracticeFTUE).toBe(true);
  const other = await open(await new TestPhone({ sandbox }).signIn());
  expect(other.flags.state.hasSeenPracticeFTUE).toBe(true);
  other.flags.change({ hasSeenPracticeFTUE: false });
  await pass(500);
  // The stored record still said true. The account's false wins because the successful send
  // removed the unsent mark.
  expect((await open(new TestPhone({ store, preferences, sandbox }))).flags.state.hasSeenPracticeFTUE).toBe(
    false,
  );
});

test('an answer about the player that is older than a flag does not take it back', async () => {
  const phone = await new TestPhone().signIn();
  const { flags, reload } = await open(phone);
  await phone.sandbox.control('failNext', { operation: 'CurrentUser', takesEffect: true, delay: 2000 });
  // Not awaited, since the flag has to change while this answer is still on its way.
  reload();
  await pass(100);
  flags.change({ hasSeenPracticeFTUE: true });
  await pass(3000);
  // The send finishes first and notes its flags with the current user. The load started within the
  // ten seconds before that note, so the noted flags are laid over its late answer.
  expect(flags.state.hasSeenPracticeFTUE).toBe(true);
});
