import { failureText } from '../api/failures.ts';
import { signInNotifierProvider } from '../auth/signIn.ts';
import type { Container } from '../container/container.ts';
import { ReferredUser, referredUserStateProvider } from '../services/referredUser.ts';
import { sessionEpochProvider } from '../services/sessionEpoch.ts';
import { showMessage } from '../ui/layers/messages.ts';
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
 * screen, which may be gone before the data are there.
 */
export const loadAfterSignIn = (container: Container): (() => void) =>
  container.listen(signInNotifierProvider, ({ kind }) => {
    if (kind === 'authSuccess') load(container);
  });
