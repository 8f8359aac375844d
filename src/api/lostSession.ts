/** What goes out with the event when a request learns that the server has ended the session. */
export const lostSession = (operation: string, isTokenEmpty: boolean) => ({
  source: 'gql_client_request',
  reason: 'unauthorized_user',
  operation_name: operation,
  is_token_empty: isTokenEmpty,
  auth_provider: 'dozid_auth',
});
