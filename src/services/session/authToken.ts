import { stateProvider } from '../../container/providers.ts';

/** The token that requests carry; "" while nobody is signed in. */
export const authTokenProvider = stateProvider('authTokenProvider', () => '', {
  keepAlive: true,
  belongsTo: 'phone',
});
