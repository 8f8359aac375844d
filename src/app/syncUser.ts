import type { Container } from '../container/container.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import { isOnlineProvider } from '../services/connectivity.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';

/** Tells analytics of each change of the player, and reads the player anew after a time without network. */
export function syncUser(container: Container): () => void {
  const stops = [
    container.listen(currentUserStateNotifierProvider, (next, previous) =>
      container.read(analyticsServiceProvider).userChanged(previous, next),
    ),
    container.listen(
      isOnlineProvider,
      (isOnline, wasOnline) => {
        if (isOnline && wasOnline === false)
          container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
      },
      ({ data }) => data,
    ),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
