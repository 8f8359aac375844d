import { stateProvider } from '../container/providers.ts';
import type { LinkTarget } from './linkTarget.ts';

/** The page that the last link from outside has opened. */
export const openedRouteProvider = stateProvider<LinkTarget | undefined>(
  'openedRouteProvider',
  () => undefined,
  { keepAlive: true },
);
