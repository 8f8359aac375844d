/*
 * Checks `record` through real user, wallet and sign-in records: which odd answers are still read,
 * how a refusal names its field, and that secrets stay out of printed text.
 */
import { expect, test } from 'vitest';
import { SignInUpUserOpts } from '../signInInputs.ts';
import { SignedInUser, TarvelinUser } from '../user.ts';
import { RMGDepositTransaction, RMGTransaction, RMGWallet } from '../wallet.ts';
import type { ReadError } from './ReadError.ts';

/**
 * The fields shared by the transaction cases. Each case adds the one field it is about.
 */
const line = { id: '1', createdAt: '2026-01-01T00:00:00Z', rmgRupees: 100, data: {} };

// Each case returns a single primitive, because `toBe` compares by identity. In the strike case
// the answer has `strikeTier` at its top level, but the record holds it under `standing`.
test.each([
  ['an unknown kind of transaction', () => RMGTransaction.read({ ...line, type: 'gift' }).type, 'unknown'],
  ['a transaction in an unknown state', () => RMGTransaction.read({ ...line, status: 'late' }).status, null],
  [
    'what a player may do, however their strikes are told',
    () =>
      SignedInUser.read({ id: '1', strikeTier: { tier: 'first', isWithdrawalAllowed: false } }).standing
        .strikeTier.isWithdrawalAllowed,
    false,
  ],
  [
    'a player of whose standing nothing can be read',
    () => SignedInUser.read({ id: '1', strikeTier: 'first', primeStatusInfo: [] }).user.id,
    '1',
  ],
  [
    'null for a text with a default',
    () => TarvelinUser.read({ id: '1', referralCode: null }).referralCode,
    '',
  ],
])('reads %s', (_, read, expected) => expect(read()).toBe(expected));

test.each([
  [
    'an unknown state of a deposit',
    () => RMGDepositTransaction.read({ ...line, state: 'late' }),
    'state',
    '`late` is not one of the supported values: created, pending, success, failed, cancelled',
  ],
])('refuses %s and names the field', (_, read, path, message) => {
  // Stays undefined if nothing is thrown, so the last check then fails too.
  let failure: ReadError | undefined;
  try {
    read();
  } catch (error) {
    failure = error as ReadError;
  }
  expect(failure).toMatchObject({ path, message });
});

test('no text form tells a secret', () => {
  // Each sensitive field holds the same word, so one search covers them all. `join` turns every
  // record into its text form.
  const printed = [
    TarvelinUser.read({
      id: '1',
      username: 'Kabir',
      phoneNumber: 'secret',
      email: 'secret',
      referralCode: 'secret',
      fingerprint: 'secret',
      ipAddresses: ['secret'],
      usersWithMatchingIPAddresses: [{ id: '2', phoneNumber: 'secret' }],
    }),
    SignInUpUserOpts({
      phoneNumber: 'secret',
      deviceIdentifier: 'd',
      verificationCode: 'secret',
      fingerprint: 'secret',
    }),
    RMGWallet.read({ rmgRupees: 5, panNumber: 'secret' }),
  ].join();
  expect(printed).not.toContain('secret');
  // Shows that the records really were printed, with the number masked and 5 rupees as "5.0";
  // without this, empty output would pass.
  expect(printed).toContain('RMGWallet(rmgRupees: 5.0, panNumber: ***, totalCreatorEarnings: 0.0');
});
