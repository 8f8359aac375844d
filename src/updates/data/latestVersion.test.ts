/*
 * Follows `updateProvider` on a signed-in test phone while the sandbox server publishes new
 * versions. Loading the user is the ordinary request by which the app learns that it is refused or
 * served.
 */
import { expect, test, vi } from 'vitest';
import { settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { latestVersionProvider, updateProvider } from './latestVersion.ts';

vi.mock('../../services/log/log.ts');

test('a refused app stays refused while it asks for the newest version, until it is served again', async () => {
  const phone = (await new TestPhone().signIn()).start();
  const { sandbox, container } = phone;
  await settle();
  const load = () => container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  await load();
  expect(container.read(updateProvider)).toBe('none');
  await sandbox.control('publishVersion', { version: 7, minVersion: 6 });
  await load();
  expect(container.read(updateProvider)).toBe('needed');
  // This question is answered even to a refused build, and its success must not lift the refusal.
  expect((await container.notifier(latestVersionProvider).load()).version).toBe(7);
  expect(container.read(updateProvider)).toBe('needed');
  // No minimum is named this time, so the next load succeeds and version 8 is merely offered.
  await sandbox.control('publishVersion', { version: 8 });
  await load();
  expect(container.read(updateProvider)).toBe('offered');
});
