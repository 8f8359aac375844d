import { stateProvider } from '../container/providers.ts';

/** The name of the tab that is open on home. Home itself sets it; others only read. */
export const openTabProvider = stateProvider('openTabProvider', () => 'home', { keepAlive: true });
