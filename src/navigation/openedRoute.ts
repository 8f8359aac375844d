import { stateProvider } from '../container/providers.ts';

/** The name of the page that the link wanted by which the app was opened. */
export const openedRouteProvider = stateProvider<string | undefined>('openedRouteProvider', () => undefined, {
  keepAlive: true,
});
