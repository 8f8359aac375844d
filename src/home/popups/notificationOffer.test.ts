/*
 * Checks when home offers to turn on notifications. The first table runs the whole question
 * against a signed-in test phone, with its permission and contest chosen by each row. The second
 * tests the limits on number and day alone, with fixed times and no phone.
 */
import { expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { isNotificationOfferDue, mayOfferNotifications } from './notificationOffer.ts';

vi.mock('../../services/log/log.ts');

/**
 * Both permission calls give the same answer, so asking does not change it. Without a contest the
 * player has nothing upcoming.
 */
async function phoneWith(contest: string | undefined, notifications: 'granted' | 'denied') {
  const permissions = {
    notifications: async () => notifications,
    requestNotifications: async () => notifications,
    openNotificationSettings: async () => {},
  };
  const phone = await new TestPhone({ platform: { permissions } }).signIn({ phone: KABIR });
  if (contest) await phone.sandbox.control('setPlayer', { contest, phone: KABIR });
  phone.start();
  await settle();
  await phone.container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  return phone.container;
}

test.each([
  ['with a contest ahead', 'open', 'denied', true],
  ['with nothing ahead', undefined, 'denied', false],
  ['when the phone may tell already', 'open', 'granted', false],
] as const)('notifications are offered %s: %s, %s', async (_, contest, permission, isDue) => {
  expect(await isNotificationOfferDue(await phoneWith(contest, permission))).toBe(isDue);
});

/**
 * Reads a day and time in March as Indian time, whatever the time zone of the machine.
 */
const at = (time: string) => Date.parse(`2026-03-${time}+05:30`);

// Two offers are the limit. A reminder at 00:10 blocks an offer at noon of the same Indian day,
// but one at 23:50 the evening before does not, though only 12 hours and 10 minutes lie between.
test.each([
  [0, undefined, true],
  [1, undefined, true],
  [2, undefined, false],
  [0, at('10T00:10'), false],
  [0, at('09T23:50'), true],
])('after %s offers, and a reminder at %s: %s', (offers, remindedAt, mayOffer) => {
  expect(mayOfferNotifications(offers, remindedAt, at('10T12:00'))).toBe(mayOffer);
});
