/*
 * Checks when the account lock is due, first as a pure rule over a table of cases, then through
 * the providers of a simulated phone with a sandbox backend. The second part shows that a
 * confirmation outlasts an incomplete answer and a failed reload.
 */
import { expect, test, vi } from 'vitest';
import { MEERA } from '../../../sandbox/accounts/players.ts';
import { TarvelinUser } from '../../models/user.ts';
import { TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { accountLockIsDueProvider, bindDevice, isLockDue } from './deviceRule.ts';
import { FingerprintState, fingerprintNotifierProvider } from './fingerprint.ts';

// Vitest lifts this above the imports, so the code under test loads the mocked log.
vi.mock('../../services/log/log.ts');

const known = FingerprintState.withFingerPrint({ fingerprint: 'this-phone' });
const user = TarvelinUser({ id: '1' });

// The first row meets every condition. Each later row breaks exactly one, so a failing row points
// to its condition.
test.each([
  ['an account without a device', true, known, user, true],
  ['one that is bound', true, known, TarvelinUser({ id: '1', fingerprint: 'a phone' }), false],
  ['switched off', false, known, user, false],
  ['nobody signed in', true, known, null, false],
  [
    'a device that could not be told',
    true,
    FingerprintState.withFingerPrint({ fingerprint: null }),
    user,
    false,
  ],
  ['a device that is not known yet', true, FingerprintState.initialised, user, false],
])('the account lock: %s', (_, isOffered, device, who, isDue) => {
  expect(isLockDue(isOffered, device, who)).toBe(isDue);
});

test('whoever has confirmed is not asked again, also after half an answer, or while the player cannot be read', async () => {
  const { container, sandbox } = (await new TestPhone().signIn({ phone: MEERA })).start();
  const user = container.notifier(currentUserStateNotifierProvider);
  // Must come before the first expectation: the lock is not due until the device is known.
  const fingerprint = await container.notifier(fingerprintNotifierProvider).getFingerprint();
  await user.loadCurrentUser();
  expect(container.read(accountLockIsDueProvider)).toBe(true);
  // Makes the reload after bindDevice fail, so it cannot supply the fingerprint.
  await sandbox.control('failNext', { operation: 'CurrentUser', status: 502 });
  const half = { operation: 'updateFingerprint', path: 'updateFingerprint.fingerprint', value: null };
  // With null in the answer, bindDevice has to fall back on the fingerprint it sent.
  await sandbox.control('tamper', half);
  await bindDevice(container, fingerprint);
  await user.loadCurrentUser();
  expect(container.read(accountLockIsDueProvider)).toBe(false);
});
