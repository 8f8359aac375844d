import type { Account } from './accounts/account.ts';
import type { World } from './world.ts';

/** Whose token a request bears, if it is still good, and the phone from which it comes. */
export function senderOf(
  world: World,
  request: Request,
): { readonly viewer?: Account | undefined; readonly phone?: string } {
  const token = request.headers.get('authorization')?.replace(/^Bearer\s*/, '');
  const session = token ? world.sessions.use(token) : undefined;
  return session ? { viewer: world.accounts.find(session.userID), phone: session.phone } : {};
}
