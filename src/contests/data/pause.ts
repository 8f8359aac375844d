import { provider, stateProvider } from '../../container/providers.ts';
import { serverNowProvider } from '../../services/time/clock.ts';
import { pauseAt } from '../rules/pauseAt.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

/** Whether play for money is paused or will be. It changes with the clock, without a request. */
export const pauseProvider = provider('pauseProvider', (ref) => {
  const window = ref.watch(homeScreenContestNotifierProvider, ({ data }) => data?.rmgFeatures);
  return window?.pausedAt ? ref.watch(serverNowProvider, (now) => pauseAt(window, now)) : undefined;
});

/** True when a pause has ended and the player, who saw it begin, has not been told yet. */
export const isBackToLiveProvider = stateProvider('isBackToLiveProvider', () => false, { keepAlive: true });
