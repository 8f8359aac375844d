import type { Container } from '../../container/container.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { rumProvider } from '../../services/log/rum.ts';
import { isOnlineProvider } from '../../services/phone/connectivity.ts';
import { catchUp } from '../../services/phone/onCatchUp.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { outageProvider } from '../covers/outage.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';

/**
 * Reports the player to analytics and monitoring, and reads the player again after a time in the background, without
 * network or without server.
 */
export function syncUser(container: Container): () => void {
  const reload = () => container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
  const stops = [
    container.listen(currentUserStateNotifierProvider, (next, previous) =>
      container.read(analyticsServiceProvider).userChanged(previous, next),
    ),
    // The monitoring starts late, when the player is mostly known already.
    container.listen(rumProvider, (rum) => {
      const user = container.read(currentUserStateNotifierProvider);
      if (rum && user) container.read(analyticsServiceProvider).setMonitoredUser(user);
    }),
    container.listen(
      isOnlineProvider,
      (isOnline, wasOnline) => {
        if (isOnline && wasOnline === false) reload();
      },
      ({ data }) => data,
    ),
    // Their rank, their limits or a ban may have changed meanwhile.
    onReturn(container, () => {
      const user = container.notifier(currentUserStateNotifierProvider);
      const isCutOff = container.read(isOnlineProvider).data === false || container.read(outageProvider);
      if (user.state && !isCutOff) user.loadCurrentUser();
    }),
    container.listen(outageProvider, (outage, former) => {
      if (!former || outage) return;
      reload();
      catchUp(container);
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
