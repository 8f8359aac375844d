import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import '../../testing/loadTexts.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { referredFriendsProvider } from './referredFriends.ts';
import { remindersProvider } from './reminders.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  return () => vi.useRealTimers();
});

const refused = { state: 'refused', said: ['Could not notify anil at this time. Try again later.'] };

test.each([
  ['accepted', {}, { state: 'over', said: [] }],
  ['refused', { error: 'Not now' }, refused],
  ['not answered', { cut: true }, refused],
])('a reminder that is %s', async (_, fault, { state, said }) => {
  const { container, sandbox } = (await new TestPhone().signIn({ phone: KABIR })).start();
  await sandbox.control('setFriend', { phone: KABIR, username: 'anil' });
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  const friends = referredFriendsProvider({ step: 'signedUp' });
  container.listen(friends, () => {});
  await pass(100);
  const [anil] = container.read(friends).data;
  const stateOf = () => container.read(remindersProvider)[anil!.user.id];

  await sandbox.control('failNext', { operation: 'nudgeReferredUserv2', ...fault });
  container.notifier(remindersProvider).remind(anil!);
  await pass(300);
  expect(stateOf()).toBe(state === 'over' ? 'notified' : state);
  expect(container.read(messagesProvider).map(({ text }) => text)).toEqual(said);
  await pass(1500);
  expect(stateOf()).toBe(state);
  // The friends were asked for before the reminder, and after.
  container.notifier(remindersProvider).forget({});
  expect(stateOf()).toBe(state);
  container.notifier(remindersProvider).forget(container.read(remindersProvider));
  expect(stateOf()).toBeUndefined();
});
