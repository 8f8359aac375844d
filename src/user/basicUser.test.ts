/*
 * Runs the two basic-user providers against a sandbox server and counts the requests that arrive.
 * Failures are armed first, then listeners start the reads, then the network or the clock moves
 * on. The counts matter as much as the names, since they show that listeners share reads and that
 * waiting players do not each probe the server.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { tarvelinUserForDozeriProvider } from './basicUser.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';

vi.mock('../services/log/log.ts');

afterEach(() => void vi.useRealTimers());

test('another player is read once, whoever asks, and again after a failure once the network is back', async () => {
  const phone = (await new TestPhone().signIn()).start();
  const { container, sandbox, received } = phone;
  const meera = () => tarvelinUserForDozeriProvider({ userId: '1002' });
  await sandbox.control('failNext', { operation: 'getBasicUser', error: 'Not now' });
  // Both keys are built separately from the same id, yet must lead to one shared read.
  for (const look of [meera(), meera()]) container.listen(look, () => {});
  await expect(container.settled(meera())).rejects.toThrow('refuses getBasicUser');
  for (const isOnline of [false, true]) phone.setNetwork(isOnline);
  expect((await container.settled(meera())).username).toBe('Meera');
  // One refused request and one after the network returns. The second listener adds none.
  expect(await received('getBasicUser')).toHaveLength(2);
});

test('players missing after a loss that the phone did not notice are found some seconds later, by one request until then', async () => {
  vi.useFakeTimers();
  const { container, sandbox, received } = (await new TestPhone().signIn()).start();
  const players = ['1002', '1003'].map((userId) => tarvelinUserForDozeriProvider({ userId }));
  // Five attempts for each player, and the first look whether the server answers again.
  await sandbox.control('failNext', { operation: 'getBasicUser', cut: true, times: 11 });
  for (const player of players) container.listen(player, () => {});
  await pass(20_000);
  expect(players.map((player) => container.read(player).data?.username)).toEqual(['Meera', 'Ishaan']);
  // Two players with five attempts each and one failed probe make 11 cut requests. One more probe
  // gets through, and then each player is read once: 11 + 1 + 2 = 14.
  expect(await received('getBasicUser')).toHaveLength(11 + 1 + players.length);
});

test('a player who gives himself another name finds that in every table', async () => {
  const { container, sandbox } = (await new TestPhone().signIn()).start();
  await settle();
  const user = container.notifier(currentUserStateNotifierProvider);
  const ownName = async () =>
    (await container.settled(tarvelinUserForDozeriProvider({ userId: '1001' }))).username;
  await user.loadCurrentUser();
  expect(await ownName()).toBe('Kabir');
  // Only the server knows the new name until the next load, which changes the watched username and
  // so renews the kept entry.
  await sandbox.control('setAccount', { phone: KABIR, username: 'Raja' });
  await user.loadCurrentUser();
  expect(await ownName()).toBe('Raja');
});
