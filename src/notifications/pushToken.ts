/*
 * Keeps the server's record of this phone's push token in step with the signed-in player. Changes
 * of session, player or token, a catch-up and the first build all lead to `update`, which runs one
 * pass of bringUpToDate at a time. A pass first deletes a token left from an earlier session, then
 * registers the current one.
 */
import { apiProvider } from '../api/client.ts';
import { retryDelay } from '../api/nextStep.ts';
import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { appLogger } from '../services/log/log.ts';
import { hideToken } from '../services/log/redact.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { notePushTokenUse, pushTokenUse } from '../services/phone/pushTokenUse.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { wait } from '../value/wait.ts';
import { UpdateDeviceToken } from './operations.ts';

const MAX_ATTEMPTS = 5;

/**
 * Registers the phone's push token for the signed-in player. After a sign-out the token is deleted, if necessary at a
 * later start: otherwise the next player would get the former one's notifications.
 */
export const pushTokenProvider = provider(
  'pushTokenProvider',
  (ref) => {
    const { push } = ref.read(platformProvider);
    const epoch = () => ref.read(sessionEpochProvider);
    /** The player for whom the server knows a token. */
    let registered: string | undefined;

    async function tokenOfPhone(): Promise<string> {
      for (let failed = 1; ; failed += 1) {
        try {
          return await push.token();
        } catch (error) {
          // The fifth failure in a row is passed on, after four waits.
          if (failed === MAX_ATTEMPTS) throw error;
          await wait(retryDelay(failed));
        }
      }
    }

    async function bringUpToDate(): Promise<void> {
      if (pushTokenUse(ref) === 'toDelete') {
        // The mark is cleared only after the deletion has worked. If that throws, the pass ends
        // before a token is asked for, and the next update tries again.
        await push.deleteToken();
        await notePushTokenUse(ref, undefined);
      }
      const user = ref.read(currentUserStateNotifierProvider);
      if (!user) return;
      const begun = epoch();
      const token = await tokenOfPhone();
      hideToken(token);
      const registration = `${user.id} ${token}`;
      // Getting the token can take several tries. If the session has changed meanwhile, `user` is
      // outdated and must not be registered.
      if (begun !== epoch() || registration === registered) return;
      // Marked before sending, because the server may store the token even if its answer is lost.
      await notePushTokenUse(ref, 'inUse');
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
        // Reset before the pass, so that a call arriving during it causes one more pass with the
        // newest state.
        isAskedFor = false;
        await bringUpToDate().catch((error) => reportFailure(ref, 'updating FCM token', error));
      }
      isBusy = false;
    }

    ref.listen(sessionEpochProvider, () => {
      // A new session has to register again, even for the same player and token.
      registered = undefined;
      update();
    });
    ref.listen(currentUserStateNotifierProvider, update, (user) => user?.id);
    ref.onDispose(push.onToken(update));
    ref.onDispose(onCatchUp(ref, update));
    ref.afterBuild(update);
    return update;
  },
  { keepAlive: true, belongsTo: 'phone' },
);
