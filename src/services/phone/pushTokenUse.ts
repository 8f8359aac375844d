import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';

/** The phone's own service reads it too, and shows nothing unless the token is "inUse". */
const KEPT = 'push_token';

/** Whether the player who is signed in is reached by the phone's push token, or one who has left. */
type PushTokenUse = 'inUse' | 'toDelete' | undefined;

export const pushTokenUse = (ref: Reader): PushTokenUse =>
  ref.read(preferencesServiceProvider).getString(KEPT) as PushTokenUse;

export const notePushTokenUse = (ref: Reader, use: PushTokenUse): Promise<void> => {
  const preferences = ref.read(preferencesServiceProvider);
  return use ? preferences.set(KEPT, use) : preferences.remove(KEPT);
};

/** Takes down what the phone tells a player who leaves. His token is deleted as soon as that can be done. */
export async function stopCallingPlayer(ref: Reader): Promise<void> {
  await Promise.all([
    pushTokenUse(ref) === 'inUse' && notePushTokenUse(ref, 'toDelete'),
    ref.read(platformProvider).notifications.clear(),
  ]);
}
