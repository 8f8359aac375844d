import { stateProvider } from '../container/providers.ts';

/** What goes out with the event when a request learns that the server has ended the session. */
export const lostSession = (operation: string, isTokenEmpty: boolean) => ({
  source: 'gql_client_request',
  reason: 'unauthorized_user',
  operation_name: operation,
  is_token_empty: isTokenEmpty,
  auth_provider: 'dozid_auth',
});

/** How many sessions the server has ended in this run. The app tells the player of each. */
export const lostSessionsProvider = stateProvider('lostSessionsProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});
