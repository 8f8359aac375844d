/*
 * Drives the referral entry on a test phone with fake timers and checks two things: when a look-up
 * is sent, and which answers may change the shared referral state. The waits are chosen around the
 * entry's pause of 500 ms.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { pass, TestPhone } from '../../testing/phone.ts';
import { referralCodeEntryProvider } from './referralCodeEntry.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  // Vitest runs the returned function after each test, so the fake clock does not leak into the
  // next.
  return () => vi.useRealTimers();
});

function open(phone = new TestPhone().start()) {
  phone.container.listen(referralCodeEntryProvider, () => {});
  return {
    phone,
    lookUps: async () => (await phone.received('UserByReferralCode')).length,
    entry: phone.container.notifier(referralCodeEntryProvider),
    found: () => phone.container.read(referredUserStateProvider),
  };
}

test('a code is looked up once, when the typing pauses or when somebody waits for it', async () => {
  const { entry, found, lookUps } = open();
  // The texts come 100 ms apart, so the pause is never reached and no look-up has gone out by the
  // end. The last one also shows that blanks and small letters are evened out.
  for (const text of ['a', 'ab', 'abc', 'abc12', ' abc123 ']) {
    entry.type(text);
    await pass(100);
  }
  expect(await lookUps()).toBe(0);
  expect(await entry.settle()).toBe('');
  expect(found()).toMatchObject({ referralCode: 'ABC123', referredUser: 'Ishaan', status: 'valid' });
  await pass(2000);
  expect(await lookUps()).toBe(1);
});

test('only an answer makes a code wrong, and only for the text that is there', async () => {
  const { phone, entry, found } = open();
  entry.type('NOBODY');
  await pass(1000);
  expect(found().status).toBe('invalid');

  // A 502 is no verdict on the code, so the status stays "unknown" and `settle` tries again.
  await phone.sandbox.control('failNext', { operation: 'UserByReferralCode', status: 502 });
  entry.type('ABC123');
  await pass(1000);
  expect(found().status).toBe('unknown');
  expect(await entry.settle()).toBe('');
  expect(found().status).toBe('valid');

  await phone.sandbox.control('failNext', { operation: 'UserByReferralCode', delay: 3000 });
  entry.type('NOBODY');
  // After 600 ms the delayed look-up is under way. Its answer falls within the 5000 ms below and
  // must not touch the emptied field.
  await pass(600);
  entry.type('');
  await pass(5000);
  expect(found()).toMatchObject({ referralCode: '', status: 'unknown' });
});
