import { expect, test } from 'vitest';
import { CashBattle, CashBattleUser } from '../cashBattle.ts';
import { ContestConfig } from '../contestConfig.ts';
import { SignInUpUserOpts } from '../inputs.ts';
import { SignedInUser, TarvelinUser } from '../user.ts';
import { RMGDepositTransaction, RMGTransaction, RMGWallet } from '../wallet.ts';
import type { ReadError } from './ReadError.ts';

const least = { id: 'a', state: 'open' };
const config = { id: 'c', config: {}, cashRewards: {} };
const line = { id: '1', createdAt: '2026-01-01T00:00:00Z', rmgRupees: 100, data: {} };
const MODES =
  'default, mega, high_roller, duels, king_of_the_hill, daily_battle, scheduled, multiplier, user_created';

test('a short answer reads as a whole contest', () => {
  const contest = CashBattle.read(least);
  expect(contest).toMatchObject({
    currentSizeHint: { message: 'Full', currentInterval: 0, totalIntervals: 1 },
    mode: 'instant',
    currentUser: null,
    config: { format: 'timedRace', size: { minimumSize: 1, totalSize: 1 } },
  });
  expect(Object.keys(CashBattle.write(contest))).toHaveLength(31);
  expect(CashBattle.write(contest)).toMatchObject({
    mode: 'default',
    currentUser: null,
    privateGroupLinks: [],
  });
});

test('an unknown player is number 1, has no rank and no tags', () => {
  const player = CashBattleUser.read({});
  expect(player).toMatchObject({ rank: -1, user: { id: '1', firstContestFinished: true, tags: null } });
});

test.each([
  ['an unknown state', () => CashBattle.read({ ...least, state: 'frozen' }).state, 'unknown'],
  [
    'a mode with another name',
    () => ContestConfig.read({ ...config, contestMode: 'scheduled' }).contestMode,
    'timed',
  ],
  ['an unknown kind of transaction', () => RMGTransaction.read({ ...line, type: 'gift' }).type, 'unknown'],
  ['a transaction in an unknown state', () => RMGTransaction.read({ ...line, status: 'late' }).status, null],
  ['a whole number with a fraction', () => CashBattle.read({ ...least, currentSize: 90.7 }).currentSize, 90],
  [
    'what a player may do, however his strikes are told',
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
    'an unknown mode',
    () => CashBattle.read({ ...least, mode: 'frozen' }),
    'mode',
    `\`frozen\` is not one of the supported values: ${MODES}`,
  ],
  [
    'a member’s name for its text',
    () => ContestConfig.read({ ...config, contestMode: 'instant' }),
    'contestMode',
    `\`instant\` is not one of the supported values: ${MODES}`,
  ],
  [
    'no state',
    () => CashBattle.read({ id: 'a' }),
    'state',
    'A value must be provided. Supported values: unknown, open, full, live, done, in_review, cancelled, paused, ' +
      'bo_x_live_waiting_for_p_max, bo_x_live_waiting_extra_for_p_max, bo_x_live_counting_down_to_end',
  ],
  [
    'an unknown state of a deposit',
    () => RMGDepositTransaction.read({ ...line, state: 'late' }),
    'state',
    '`late` is not one of the supported values: created, pending, success, failed, cancelled',
  ],
  [
    'a text for a number, deep inside',
    () => CashBattle.read({ ...least, config: { size: { totalSize: '50' } } }),
    'config.size.totalSize',
    'Expected a number, found a value of type string',
  ],
  [
    'nothing in a list',
    () => CashBattle.read({ ...least, cashRewards: { max: [null] } }),
    'cashRewards.max[0]',
    'Expected an object, found nothing',
  ],
])('refuses %s and names the field', (_, read, path, message) => {
  let failure: ReadError | undefined;
  try {
    read();
  } catch (error) {
    failure = error as ReadError;
  }
  expect(failure).toMatchObject({ path, message });
});

test('no text form tells a secret', () => {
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
  expect(printed).toContain('RMGWallet(rmgRupees: 5.0, panNumber: ***, totalCreatorEarnings: 0.0');
});
