import { failureText, UnauthorizedException } from '../../api/failures.ts';
import { lostSessionsProvider } from '../../api/lostSession.ts';
import { signInNotifierProvider } from '../../auth/signIn/signIn.ts';
import type { Container } from '../../container/container.ts';
import { ReferredUser, referredUserStateProvider } from '../../referral/referredUser.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';

async function load(container: Container): Promise<void> {
  const epoch = container.read(sessionEpochProvider);
  await container.notifier(appDataLoaderNotifierProvider).loadAppData();
  if (epoch !== container.read(sessionEpochProvider)) return;
  if (!container.read(appDataLoaderNotifierProvider)?.currUser) {
    showMessage(container, failureText(undefined, container));
    return;
  }
  container.notifier(referredUserStateProvider).state = ReferredUser();
}

/**
 * Loads the player's data after each sign-in, whereupon the router opens the right page. The sign-in screen cannot do
 * this, since it may close before the data are there. Also tells players whom the server has signed out.
 */
export function loadAfterSignIn(container: Container): () => void {
  let loads = 0;
  const stops = [
    container.listen(signInNotifierProvider, async ({ kind }) => {
      if (kind !== 'authSuccess') return;
      loads += 1;
      await load(container);
      loads -= 1;
    }),
    container.listen(lostSessionsProvider, () => {
      // If the session ends while it still loads, the player is told that the sign-in has failed.
      const reason = loads > 0 ? undefined : new UnauthorizedException('session');
      showMessage(container, failureText(reason, container));
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
