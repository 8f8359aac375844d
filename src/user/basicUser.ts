import { apiProvider } from '../api/client.ts';
import { futureFamily } from '../container/providers.ts';
import type { TarvelinUser } from '../models/user.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { wait } from '../value/wait.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { getBasicUser } from './operations.ts';

/** Waits for the next paint, since tables ask for many names at once. */
const ASK_AFTER_MS = 50;

/** The public data of another player, such as the name: `tarvelinUserForDozeriProvider({ userId })`. */
export const tarvelinUserForDozeriProvider = futureFamily<{ readonly userId: string }, TarvelinUser>(
  'tarvelinUserForDozeriProvider',
  async (ref, key) => {
    const api = ref.read(apiProvider);
    // The player's own name can change.
    const isOneself = ref.read(currentUserStateNotifierProvider)?.id === key.userId;
    if (isOneself) ref.watch(currentUserStateNotifierProvider, (user) => user?.username);
    await wait(ASK_AFTER_MS);
    try {
      return await api.send(getBasicUser, { id: key.userId });
    } catch (error) {
      // Otherwise the name would be missing until the app restarts.
      ref.onDispose(onCatchUp(ref, () => ref.invalidate(tarvelinUserForDozeriProvider(key))));
      throw error;
    }
  },
  // Kept, so that a row which scrolls back into view has its name at once.
  { keepAlive: true },
);
