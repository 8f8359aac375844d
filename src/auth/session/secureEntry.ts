import type { Ref } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { within } from '../../value/wait.ts';

const ANSWER_WITHIN_MS = 5000;

/** All that the secure store keeps: the session, and the number of somebody who is about to sign in. */
type SecureKey = 'userIdRefresher' | 'awaitedCode';

/** One text in the secure store. What is asked of it runs in that order, and fails when the store stays silent. */
export function secureEntry(ref: Ref, key: SecureKey) {
  const store = () => ref.read(platformProvider).secureStore;
  let last: Promise<unknown> = Promise.resolve();
  const inOrder = <T>(work: () => Promise<T>, withinMs = ANSWER_WITHIN_MS): Promise<T> => {
    const late = () => new Error('The secure store does not answer');
    const done = last.then(() => within(withinMs, work(), late));
    last = done.catch(() => {});
    return done;
  };
  return {
    get: (withinMs?: number) => inOrder(() => store().get(key), withinMs),
    set: (text: string) => inOrder(() => store().set(key, text)),
    remove: () => inOrder(() => store().remove(key)),
  };
}
