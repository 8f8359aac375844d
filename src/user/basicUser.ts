import { apiProvider } from '../api/client.ts';
import { isRefusal } from '../api/failures.ts';
import { futureFamily, provider } from '../container/providers.ts';
import type { TarvelinUser } from '../models/user.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { tryAgain } from '../services/phone/tryAgain.ts';
import { createListeners } from '../value/listeners.ts';
import { wait } from '../value/wait.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { getBasicUser } from './operations.ts';

/** Waits for the next paint, since tables ask for many names at once. */
const ASK_AFTER_MS = 50;

/**
 * Says when players that could not be read may be asked for again. The phone may not notice that it had no network, so one
 * of them is asked for until the server answers.
 */
const missingUsersProvider = provider(
  'missingUsersProvider',
  (ref) => {
    const missing = createListeners();
    let failures = 0;
    function ask(id: string): void {
      failures += 1;
      const stop = tryAgain(ref, failures, async () => {
        try {
          await ref.read(apiProvider).send(getBasicUser, { id }, { attempts: 1 });
        } catch (error) {
          if (!isRefusal(error)) return ask(id);
        }
        failures = 0;
        missing.notify();
      });
      ref.onDispose(stop);
    }
    return {
      onAnswer(id: string, work: () => void): () => void {
        if (failures === 0) ask(id);
        return missing.subscribe(work);
      },
    };
  },
  { keepAlive: true },
);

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
      const again = () => ref.invalidate(tarvelinUserForDozeriProvider(key));
      ref.onDispose(onCatchUp(ref, again));
      if (!isRefusal(error)) ref.onDispose(ref.read(missingUsersProvider).onAnswer(key.userId, again));
      throw error;
    }
  },
  // Kept, so that a row which scrolls back into view has its name at once.
  { keepAlive: true },
);
