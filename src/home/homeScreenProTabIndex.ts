import { stateProvider } from '../container/providers.ts';

/** Which tab of home is open, counted from 0. Home itself sets it; others only read. */
export const homeScreenProTabIndexProvider = stateProvider('homeScreenProTabIndexProvider', () => 0, {
  keepAlive: true,
});
