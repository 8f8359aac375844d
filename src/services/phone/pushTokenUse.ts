import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';

/** The phone's own service reads it too, and shows nothing unless the token is "inUse". */
const PREFERENCE_KEY = 'push_token';

/** "inUse": the push token belongs to the signed-in player. "toDelete": its player has signed out. */
type PushTokenUse = 'inUse' | 'toDelete' | undefined;

export const pushTokenUse = (ref: Reader): PushTokenUse =>
  ref.read(preferencesServiceProvider).getString(PREFERENCE_KEY) as PushTokenUse;

export const notePushTokenUse = (ref: Reader, use: PushTokenUse): Promise<void> => {
  const preferences = ref.read(preferencesServiceProvider);
  return use ? preferences.set(PREFERENCE_KEY, use) : preferences.remove(PREFERENCE_KEY);
};

/** For a sign-out: removes the player's notifications and marks their push token to be deleted. */
export async function stopNotifyingPlayer(ref: Reader): Promise<void> {
  await Promise.all([
    pushTokenUse(ref) === 'inUse' && notePushTokenUse(ref, 'toDelete'),
    ref.read(platformProvider).notifications.clear(),
  ]);
}
