import type { Reader } from '../../container/ref.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import { doneAt, noteDone } from '../../services/storage/once.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { indianDayOf } from '../../value/indianDay.ts';

/** Of the phone, which asks twice at most itself. */
const OFFERED = 'notifications_offered';
const MOST_OFFERS = 2;
/** The contest's page offers the same. */
const REMINDER = 'remind-me-notification';

/** Times are epoch milliseconds. */
export const mayOfferNotifications = (offers: number, remindedAt: number | undefined, now: number): boolean =>
  offers < MOST_OFFERS && (remindedAt === undefined || indianDayOf(remindedAt) !== indianDayOf(now));

const offers = (ref: Reader) => ref.read(preferencesServiceProvider).getInt(OFFERED) ?? 0;

/** For whoever has a contest ahead of which the phone may not tell him. */
export async function isNotificationOfferDue(ref: Reader): Promise<boolean> {
  if (!mayOfferNotifications(offers(ref), doneAt(ref, REMINDER), Date.now())) return false;
  if ((await ref.settled(notificationPermissionStatusProvider)) === 'granted') return false;
  return (await ref.settled(homeScreenContestNotifierProvider)).upcoming.length > 0;
}

export function noteNotificationOffer(ref: Reader): void {
  ref.read(preferencesServiceProvider).set(OFFERED, offers(ref) + 1);
  noteDone(ref, REMINDER);
}
