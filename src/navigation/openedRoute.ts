import { stateProvider } from '../container/providers.ts';
import type { Place } from './pageTable.ts';

/** The page that the last link from outside wanted. */
export const openedRouteProvider = stateProvider<Place | undefined>('openedRouteProvider', () => undefined, {
  keepAlive: true,
});
