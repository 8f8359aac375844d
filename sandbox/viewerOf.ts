import type { Account } from './accounts/account.ts';
import type { World } from './world.ts';

/** Whose token a request bears, if it is still good. */
export function viewerOf(world: World, request: Request): Account | undefined {
  const token = request.headers.get('authorization')?.replace(/^Bearer\s*/, '');
  const userID = token && world.sessions.use(token);
  return userID ? world.accounts.find(userID) : undefined;
}
