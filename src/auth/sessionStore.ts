import type { Ref } from '../container/ref.ts';
import { secureStorageProvider } from '../services/authToken.ts';
import { appLogger } from '../services/log.ts';
import { within } from '../value/wait.ts';
import { SignInUpUser } from './sessionRecords.ts';

const KEY = 'userIdRefresher';
const ANSWER_WITHIN_MS = 5000;

/** The one session that the phone keeps. Writes and deletions run in the order in which they were asked for. */
export function createSessionStore(ref: Ref) {
  const store = () => ref.read(secureStorageProvider);
  const patiently = <T>(answer: Promise<T>) =>
    within(ANSWER_WITHIN_MS, answer, () => new Error('The secure store does not answer'));

  let last: Promise<unknown> = Promise.resolve();
  const inOrder = (work: () => Promise<void>): Promise<void> => {
    const done = last.then(() => patiently(work()));
    last = done.catch(() => {});
    return done;
  };

  return {
    /** Fails when the store does; what it holds but nobody can read counts as nothing. */
    async read(): Promise<SignInUpUser | null> {
      const text = await patiently(store().get(KEY));
      if (!text) return null;
      try {
        return SignInUpUser.read(JSON.parse(text));
      } catch {
        // The error itself may quote the text, with the tokens in it.
        appLogger.error('parsing token failed');
        return null;
      }
    },
    write: (session: SignInUpUser) =>
      inOrder(() => store().set(KEY, JSON.stringify(SignInUpUser.write(session)))),
    remove: () => inOrder(() => store().remove(KEY)),
  };
}
