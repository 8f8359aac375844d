import { beforeEach, expect, test, vi } from 'vitest';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../currentUser.ts';
import { usernameNotifierProvider } from './username.ts';
import { keepNameSigns } from './usernameRules.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  return () => vi.useRealTimers();
});

test('a name has up to 12 letters and digits', () => {
  expect(keepNameSigns('ravi 12-kumar 2000')).toBe('ravi12kumar2');
});

test.each([
  ['is empty', '', {}, false, 'Username cannot be empty', 0],
  ['looks like a given one', 'xGamer12345', {}, false, 'xGamer12345 is not a valid username', 0],
  ['only nearly does', 'gamer1234', {}, true, null, 1],
  ['is taken', 'Meera', {}, false, 'Meera is already taken', 1],
  ['is saved, but the answer is lost', 'ravi12', { takesEffect: true, cut: true }, true, null, 1],
  ['never arrives', 'ravi12', { cut: true }, false, 'Something went wrong, please try again', 1],
])('a name that %s', async (_, name, fault, isTaken, error, requests) => {
  const phone = (await new TestPhone().signIn()).start();
  await settle();
  const { container, sandbox } = phone;
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  if (Object.keys(fault).length > 0)
    await sandbox.control('failNext', { operation: 'UpdateUsername', ...fault });
  const username = container.notifier(usernameNotifierProvider);
  username.setUsername(name);
  const answer = username.updateUsername(false);
  await pass(500);
  expect(await answer).toBe(isTaken);
  expect(username.state).toMatchObject({ error, loading: false });
  expect(container.read(currentUserStateNotifierProvider)?.username).toBe(isTaken ? name : 'Kabir');
  expect(await phone.received('UpdateUsername')).toHaveLength(requests);
});

test('a new name stays while the server still answers with the former one', async () => {
  const phone = new TestPhone();
  await phone.sandbox.control('reset', { lagMs: 3000 });
  const { container } = (await phone.signIn()).start();
  await pass(1000);
  const user = container.notifier(currentUserStateNotifierProvider);
  await user.loadCurrentUser();
  const username = container.notifier(usernameNotifierProvider);
  username.setUsername('Raja');
  expect(await username.updateUsername(false)).toBe(true);
  await pass(2000);
  expect((await user.loadCurrentUser())?.username).toBe('Raja');
});

test('a refusal that comes late is not said of the next name', async () => {
  const phone = (await new TestPhone().signIn()).start();
  await settle();
  await phone.sandbox.control('failNext', { operation: 'UpdateUsername', delay: 1000 });
  const username = phone.container.notifier(usernameNotifierProvider);
  username.setUsername('Meera');
  const answer = username.updateUsername(true);
  await pass(500);
  username.setUsername('Meera7');
  await pass(1000);
  expect(await answer).toBe(false);
  expect(username.state).toMatchObject({ username: 'Meera7', error: null, loading: false });
});
