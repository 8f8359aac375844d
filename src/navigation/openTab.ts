import { stateProvider } from '../container/providers.ts';

/** The tab that is open on home. Only home sets it. */
export const openTabProvider = stateProvider('openTabProvider', () => 'home', { keepAlive: true });
