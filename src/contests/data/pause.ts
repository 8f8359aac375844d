import { provider, stateProvider } from '../../container/providers.ts';
import { serverNowProvider } from '../../services/time/clock.ts';
import { pauseAt } from '../rules/pauseAt.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

/** Whether play for money will pause or does. It turns with the clock, without a request. */
export const pauseProvider = provider('pauseProvider', (ref) => {
  const window = ref.watch(homeScreenContestNotifierProvider, ({ data }) => data?.rmgFeatures);
  return window?.pausedAt ? ref.watch(serverNowProvider, (now) => pauseAt(window, now)) : undefined;
});

/** A pause that the player has lived through is over, and nobody has told him yet. */
export const isBackToLiveProvider = stateProvider('isBackToLiveProvider', () => false, { keepAlive: true });
