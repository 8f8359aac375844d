import type { Reader, Ref } from '../container/ref.ts';
import { ReferredUser, referredUserStateProvider } from '../referral/referredUser.ts';
import { stopCallingPlayer } from '../services/phone/pushTokenUse.ts';
import { preferencesServiceProvider } from '../services/storage/preferences.ts';

/** What the next start needs, whoever has used the phone before. */
export const OF_THE_INSTALLATION = [
  'previous-build',
  'app-init-failure-count',
  'ON_NEW_VERSION_once_key',
  'push_token',
  'notifications_offered',
  // The ids of the players who have read about the daily rewards. Nobody is told twice.
  'daily_rewards_explained',
];

/** What belongs to the phone and not to whoever is signed in. All other preferences are the person's. */
const OF_THE_DEVICE = [
  ...OF_THE_INSTALLATION,
  'app_config',
  'currentLocale',
  'locale',
  'fingerprint',
  'fingerprint_request_id',
  'fingerprint_time',
];

/** Removes what the phone has stored of the person, but not the session. */
export const clearOwnPreferences = (ref: Reader): Promise<void> =>
  ref.read(preferencesServiceProvider).clear(OF_THE_DEVICE);

/** Removes what the phone remembers of the person beside the session. What is kept in providers goes with the epoch. */
export async function forgetPerson(ref: Ref): Promise<void> {
  ref.notifier(referredUserStateProvider).state = ReferredUser();
  await Promise.all([stopCallingPlayer(ref), clearOwnPreferences(ref)]);
}
