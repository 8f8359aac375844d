import { failureText, UnauthorizedException } from '../../api/failures.ts';
import { lostSessionsProvider } from '../../api/lostSession.ts';
import { signInNotifierProvider } from '../../auth/signIn.ts';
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
 * Loads what belongs to whoever has just signed in; the router sees it and opens the right page. Not in the sign-in
 * screen, which may be gone before the data are there. Tells whoever the server signs out why he is at sign-in again.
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
      // To the player, a session that ends while it still loads is a sign-in that has failed.
      const reason = loads > 0 ? undefined : new UnauthorizedException('session');
      showMessage(container, failureText(reason, container));
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
