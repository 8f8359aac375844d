import type { Ref } from '../../container/ref.ts';
import { ReferredUser, referredUserStateProvider } from '../../referral/referredUser.ts';
import { stopNotifyingPlayer } from '../../services/phone/pushTokenUse.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';

/** Removes what the phone remembers of the person beside the session. The container empties the providers by itself. */
export async function forgetPerson(ref: Ref): Promise<void> {
  ref.notifier(referredUserStateProvider).state = ReferredUser();
  const preferences = ref.read(preferencesServiceProvider);
  await Promise.all([stopNotifyingPlayer(ref), preferences.forgetAfter('sessionEnd')]);
}
