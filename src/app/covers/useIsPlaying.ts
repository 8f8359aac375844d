import { useSyncExternalStore } from 'react';
import { useProvider } from '../../container/react.ts';
import { appRouterProvider } from '../routing/appRouter.ts';

/** Whether a round is being played, which must not be covered. */
export function useIsPlaying(): boolean {
  const router = useProvider(appRouterProvider);
  return useSyncExternalStore(router.subscribe, router.mustStay);
}
