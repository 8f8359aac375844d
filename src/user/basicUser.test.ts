import { expect, test, vi } from 'vitest';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { settle, TestPhone } from '../testing/phone.ts';
import { tarvelinUserForDozeriProvider } from './basicUser.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';

vi.mock('../services/log/log.ts');

test('another player is read once, whoever asks, and again after a failure once the network is back', async () => {
  const phone = (await new TestPhone().signIn()).start();
  const { container, sandbox, received } = phone;
  const meera = () => tarvelinUserForDozeriProvider({ userId: '1002' });
  await sandbox.control('failNext', { operation: 'getBasicUser', error: 'Not now' });
  for (const look of [meera(), meera()]) container.listen(look, () => {});
  await expect(container.settled(meera())).rejects.toThrow('refuses getBasicUser');
  for (const isOnline of [false, true]) phone.setNetwork(isOnline);
  expect((await container.settled(meera())).username).toBe('Meera');
  expect(await received('getBasicUser')).toHaveLength(2);
});

test('a player who gives himself another name finds that in every table', async () => {
  const { container, sandbox } = (await new TestPhone().signIn()).start();
  await settle();
  const user = container.notifier(currentUserStateNotifierProvider);
  const ownName = async () =>
    (await container.settled(tarvelinUserForDozeriProvider({ userId: '1001' }))).username;
  await user.loadCurrentUser();
  expect(await ownName()).toBe('Kabir');
  await sandbox.control('setAccount', { phone: KABIR, username: 'Raja' });
  await user.loadCurrentUser();
  expect(await ownName()).toBe('Raja');
});
