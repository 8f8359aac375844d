import type { Reader } from '../../container/ref.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import { doneAt, noteDone } from '../../services/storage/once.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { indianDayOf } from '../../value/indianDay.ts';

/** Kept for the phone, not for the player. Android itself asks at most twice. */
const OFFERED = 'notifications_offered';
const MAX_OFFERS = 2;
/** The reminder on a contest's page, which asks for the same permission. */
const REMINDER = 'remind-me-notification';

/** Times are epoch milliseconds. */
export const mayOfferNotifications = (offers: number, remindedAt: number | undefined, now: number): boolean =>
  offers < MAX_OFFERS && (remindedAt === undefined || indianDayOf(remindedAt) !== indianDayOf(now));

const offers = (ref: Reader) => ref.read(preferencesServiceProvider).getInt(OFFERED) ?? 0;

/** Whether to ask for notifications: the player has an upcoming contest, and the phone does not allow them yet. */
export async function isNotificationOfferDue(ref: Reader): Promise<boolean> {
  if (!mayOfferNotifications(offers(ref), doneAt(ref, REMINDER), Date.now())) return false;
  if ((await ref.settled(notificationPermissionStatusProvider)) === 'granted') return false;
  return (await ref.settled(homeScreenContestNotifierProvider)).upcoming.length > 0;
}

export function noteNotificationOffer(ref: Reader): void {
  ref.read(preferencesServiceProvider).set(OFFERED, offers(ref) + 1);
  noteDone(ref, REMINDER);
}
