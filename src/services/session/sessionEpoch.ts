import { stateProvider } from '../../container/providers.ts';

/** Another number after each sign-in and sign-out. The container forgets the former player's state with it. */
export const sessionEpochProvider = stateProvider('sessionEpochProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});
