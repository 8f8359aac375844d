import { expect, test, vi } from 'vitest';
import { settle, TestPhone } from '../testing/phone.ts';
import { tarvelinUserForDozeriProvider } from './basicUser.ts';

vi.mock('../services/log.ts');

test('another player is read once, whoever asks, and again after a failure', async () => {
  const { container, sandbox, received } = (await new TestPhone().signIn()).start();
  const meera = () => tarvelinUserForDozeriProvider({ userId: '1002' });
  await sandbox.control('failNext', { operation: 'getBasicUser', error: 'Not now' });
  for (const look of [meera(), meera()]) container.listen(look, () => {});
  await settle();
  expect(container.read(meera()).status).toBe('error');
  container.invalidate(meera());
  await settle();
  expect(container.read(meera()).data?.username).toBe('Meera');
  expect(await received('getBasicUser')).toHaveLength(2);
});
