import { apiProvider } from '../api/client.ts';
import { retryDelay } from '../api/nextStep.ts';
import { sessionManagerProvider } from '../auth/sessionManager.ts';
import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';
import { isOnlineProvider } from '../services/connectivity.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { appLogger } from '../services/log.ts';
import { onReturn } from '../services/onReturn.ts';
import { preferencesServiceProvider } from '../services/preferences.ts';
import { hideToken } from '../services/redact.ts';
import { sessionEpochProvider } from '../services/sessionEpoch.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { wait } from '../value/wait.ts';
import { UpdateDeviceToken } from './operations.ts';

/** The phone's own service reads it too, and shows nothing unless it is "inUse". */
const KEPT = 'push_token';
type Kept = 'inUse' | 'toDelete' | undefined;

const TRIES = 5;

/**
 * Keeps the phone reachable for whoever is signed in. The token of a player who has left is deleted, if need be by a
 * later run of the app: with it the next one would be told what was meant for him.
 */
export const pushTokenProvider = provider(
  'pushTokenProvider',
  (ref) => {
    const preferences = ref.read(preferencesServiceProvider);
    const { push, notifications } = ref.read(platformProvider);
    const kept = () => preferences.getString(KEPT) as Kept;
    const epoch = () => ref.read(sessionEpochProvider);
    /** Whom the backend reaches by which token. */
    let registered: string | undefined;

    async function tokenOfPhone(): Promise<string> {
      for (let failed = 1; ; failed += 1) {
        try {
          return await push.token();
        } catch (error) {
          if (failed === TRIES) throw error;
          await wait(retryDelay(failed));
        }
      }
    }

    async function bringUpToDate(): Promise<void> {
      if (kept() === 'inUse' && !(await ref.read(sessionManagerProvider).hasSession()))
        await preferences.set(KEPT, 'toDelete');
      if (kept() === 'toDelete') {
        await push.deleteToken();
        await preferences.remove(KEPT);
      }
      const user = ref.read(currentUserStateNotifierProvider);
      if (!user) return;
      const begun = epoch();
      const token = await tokenOfPhone();
      hideToken(token);
      const registration = `${user.id} ${token}`;
      if (begun !== epoch() || registration === registered) return;
      await preferences.set(KEPT, 'inUse');
      await ref.read(apiProvider).send(UpdateDeviceToken, { token });
      registered = registration;
      appLogger.verbose('FCM Token updated for current user');
    }

    let isBusy = false;
    let isAskedFor = false;
    async function update(): Promise<void> {
      isAskedFor = true;
      if (isBusy) return;
      isBusy = true;
      while (isAskedFor) {
        isAskedFor = false;
        await bringUpToDate().catch((error) => reportFailure(ref, 'updating FCM token', error));
      }
      isBusy = false;
    }

    ref.listen(sessionEpochProvider, () => {
      registered = undefined;
      if (kept() === 'inUse') preferences.set(KEPT, 'toDelete');
      notifications.clear().catch((error) => reportFailure(ref, 'clearing notifications', error));
      update();
    });
    ref.listen(currentUserStateNotifierProvider, update, (user) => user?.id);
    ref.listen(
      isOnlineProvider,
      (isOnline) => isOnline && update(),
      ({ data }) => data,
    );
    ref.onDispose(push.onToken(update));
    ref.onDispose(onReturn(ref, update));
    ref.afterBuild(update);

    return {
      /** Whether what arrives is meant for the player who is signed in. */
      isInUse: () => kept() === 'inUse',
    };
  },
  { keepAlive: true, belongsTo: 'phone' },
);
