import type { Ref } from '../container/ref.ts';
import { platformProvider } from '../platform/platform.ts';
import { appLogger } from '../services/log/log.ts';
import { within } from '../value/wait.ts';
import { SignInUpUser } from './sessionRecords.ts';

const KEY = 'userIdRefresher';
const ANSWER_WITHIN_MS = 5000;

/** The one session that the phone keeps. What is asked of the store runs in that order. */
export function createSessionStore(ref: Ref) {
  const store = () => ref.read(platformProvider).secureStore;
  const patiently = <T>(answer: Promise<T>) =>
    within(ANSWER_WITHIN_MS, answer, () => new Error('The secure store does not answer'));

  let last: Promise<unknown> = Promise.resolve();
  const inOrder = <T>(work: () => Promise<T>): Promise<T> => {
    const done = last.then(() => patiently(work()));
    last = done.catch(() => {});
    return done;
  };

  /** Fails when the store does; what it holds but nobody can read counts as nothing. */
  async function read(): Promise<SignInUpUser | null> {
    const text = await inOrder(() => store().get(KEY));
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
    await inOrder(() => store().set(KEY, JSON.stringify(SignInUpUser.write(session))));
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
    remove: () => inOrder(() => store().remove(KEY)),
  };
}
