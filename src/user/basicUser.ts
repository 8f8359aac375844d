import { apiProvider } from '../api/client.ts';
import { futureFamily } from '../container/providers.ts';
import type { TarvelinUser } from '../models/user.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { wait } from '../value/wait.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { getBasicUser } from './operations.ts';

/** Tables ask for many names at once. They are painted first. */
const ASK_AFTER_MS = 50;

/** What everybody may know of another player, above all the name: `tarvelinUserForDozeriProvider({ userId })`. */
export const tarvelinUserForDozeriProvider = futureFamily<{ readonly userId: string }, TarvelinUser>(
  'tarvelinUserForDozeriProvider',
  async (ref, key) => {
    const api = ref.read(apiProvider);
    // The player may give himself another name.
    const isOneself = ref.read(currentUserStateNotifierProvider)?.id === key.userId;
    if (isOneself) ref.watch(currentUserStateNotifierProvider, (user) => user?.username);
    await wait(ASK_AFTER_MS);
    try {
      return await api.send(getBasicUser, { id: key.userId });
    } catch (error) {
      // Or the name would be missing for as long as the app runs.
      ref.onDispose(onCatchUp(ref, () => ref.invalidate(tarvelinUserForDozeriProvider(key))));
      throw error;
    }
  },
  // A row that comes back into sight has its name at once.
  { keepAlive: true },
);
