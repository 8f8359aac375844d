import type { Ref } from '../../container/ref.ts';
import { appLogger } from '../../services/log/log.ts';
import { secureEntry } from './secureEntry.ts';
import { SignInUpUser } from './sessionRecords.ts';

/** The one session that the phone keeps. */
export function createSessionStore(ref: Ref) {
  const entry = secureEntry(ref, 'userIdRefresher');

  /** Fails when the store does; what it holds but nobody can read counts as nothing. */
  async function read(withinMs?: number): Promise<SignInUpUser | null> {
    const text = await entry.get(withinMs);
    if (!text) return null;
    try {
      return SignInUpUser.read(JSON.parse(text));
    } catch {
      // The error itself may quote the text, with the tokens in it.
      appLogger.error('parsing token failed');
      return null;
    }
  }

  /** The last session could not be written yet. */
  let isOwed = false;
  async function write(session: SignInUpUser): Promise<void> {
    isOwed = true;
    await entry.set(JSON.stringify(SignInUpUser.write(session)));
    isOwed = false;
  }

  return {
    read,
    write,
    /** Keeps the new tokens of a session, unless the player has signed out in another window meanwhile. */
    async renew(session: SignInUpUser): Promise<void> {
      const stored = isOwed ? session : await read().catch(() => session);
      if (stored?.idToken === session.idToken) await write(session);
    },
    remove: entry.remove,
  };
}
