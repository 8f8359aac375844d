import { expect, test } from 'vitest';
import { UserReferralV2 } from '../referrals.ts';
import { reminderOf } from './reminderOf.ts';

const NOW = Date.parse('2026-03-10T10:00:00Z');

test.each([
  ['3 h 20 min ahead', { nudgeAvailableFrom: '2026-03-10T13:20:00Z' }, { kind: 'hours', hours: 3 }],
  ['40 minutes ahead', { nudgeAvailableFrom: '2026-03-10T10:40:00Z' }, { kind: 'hours', hours: 1 }],
  ['over', { nudgeAvailableFrom: '2026-03-10T09:59:00Z' }, { kind: 'bell' }],
  ['never set', {}, { kind: 'bell' }],
  ['without a next step', { nextNudgeState: null }, { kind: 'none' }],
])('a reminder %s', (_, given, expected) => {
  const friend = { user: { id: '1' }, rmgRupeesEarned: 10, nextNudgeState: 'first_deposit_made', ...given };
  expect(reminderOf(UserReferralV2.read(friend), NOW)).toEqual(expected);
});
