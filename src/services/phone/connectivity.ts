import { useLayoutEffect } from 'react';
import { provider, stateProvider, streamProvider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Whether the phone has a network. Invalidate it to ask again. */
export const isOnlineProvider = streamProvider<boolean>(
  'isOnlineProvider',
  (ref) => (next) => ref.read(platformProvider).connectivity.subscribe(next),
  { keepAlive: true, belongsTo: 'phone' },
);

/** How many views on the screen go on without a network. */
const offlineViewsProvider = stateProvider('offlineViewsProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The app says that there is no network, and waits, unless something runs that needs none. */
export const isWaitingForNetworkProvider = provider(
  'isWaitingForNetworkProvider',
  (ref) => ref.watch(isOnlineProvider).data === false && ref.watch(offlineViewsProvider) === 0,
);

/** Hides the notice of a lost network while this view is mounted. */
export function useWorksOffline(): void {
  const container = useContainer();
  useLayoutEffect(() => {
    const views = container.notifier(offlineViewsProvider);
    views.state += 1;
    return () => {
      views.state -= 1;
    };
  }, [container]);
}
