/*
 * Describes the token renewal as one ready-made operation, with its document written out in full
 * and its answer handed on unread.
 */
import type { Operation } from '../api/operation.ts';

export const refreshToken: Operation<{ refreshToken: string; deviceIdentifier: string }, unknown> = {
  name: 'refreshToken',
  kind: 'mutation',
  root: 'refreshToken',
  document:
    'mutation refreshToken($opts: RefreshTokenOpts!) { refreshToken(opts: $opts) { accessToken refreshToken expiresInSeconds expiresAt authenticatedAt } }',
  attempts: 5,
  repeatable: true,
  // The provider comes after the spread, so a caller's opts cannot replace it.
  variables: (opts) => ({ opts: { ...opts, provider: 'DOZID_AUTH' } }),
  read: (answer) => answer,
};
