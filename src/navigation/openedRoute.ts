import { stateProvider } from '../container/providers.ts';
import type { Place } from './pageTable.ts';

/** The page that the link wanted by which the app was opened. */
export const openedRouteProvider = stateProvider<Place | undefined>('openedRouteProvider', () => undefined, {
  keepAlive: true,
});
