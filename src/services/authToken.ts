import { provider, stateProvider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';

/** The token that requests carry; "" while nobody is signed in. */
export const authTokenProvider = stateProvider('authTokenProvider', () => '', {
  keepAlive: true,
  belongsTo: 'phone',
});

/** Holds the session's tokens under "userIdRefresher". */
export const secureStorageProvider = provider(
  'secureStorageProvider',
  (ref) => ref.read(platformProvider).secureStore,
  { keepAlive: true, belongsTo: 'phone' },
);
