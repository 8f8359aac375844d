import { futureProvider } from '../../container/providers.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { sessionManagerProvider } from './sessionManager.ts';

/** When the access token runs out. Null while nobody is signed in. */
export const sessionExpiryProvider = futureProvider('sessionExpiryProvider', async (ref) => {
  ref.watch(authTokenProvider);
  return ref.read(sessionManagerProvider).session?.expiresAt ?? null;
});
