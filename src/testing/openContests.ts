/*
 * Sets up a signed-in phone for tests of the contest pages, with server-sent events switched on
 * and push topics recorded. `openContests` brings the phone to a settled state first and clears
 * the sandbox's list of requests last, so that `asked` reports only what the test itself causes.
 */
import { KABIR } from '../../sandbox/accounts/players.ts';
import { contestID } from '../../sandbox/contests/plans.ts';
// Its code comes later in the app; here it has to be there at once.
import '../api/streams.ts';
import type { Provider } from '../container/providers.ts';
import { contestStateNotifierProvider } from '../contests/data/contestState.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../services/config/config.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { settle, TestPhone } from './phone.ts';

export const PHONE = KABIR;

/** A phone with a signed-in player, and tools to see what it requests. */
export async function openContests() {
  // `topics` holds what is subscribed now, `changes` every call in order. Subscribing to a topic
  // and leaving it empties the first but leaves `+a`, `-a` in the second.
  const topics = new Set<string>();
  const changes: string[] = [];
  const pushTopics = {
    subscribe: async (topic: string) => {
      changes.push(`+${topic}`);
      topics.add(topic);
    },
    unsubscribe: async (topic: string) => {
      changes.push(`-${topic}`);
      topics.delete(topic);
    },
  };
  // `signIn` fills the store and has to finish before `start`, which begins the session with the
  // tokens found there.
  const phone = (await new TestPhone({ platform: { pushTopics } }).signIn({ phone: PHONE })).start();
  const { container, sandbox } = phone;
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({ enable_sse: 'true' });
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  // Has to stay after the sign-in and the loading of the user, or their requests would count in
  // `asked`.
  await sandbox.control('forgetRequests', {});
  // `renders` counts the notifications since the subscription, starting at 0, and `value` reads
  // afresh at each call. Call `leave` to stop counting.
  const watch = <T>(provider: Provider<T>) => {
    let renders = 0;
    const leave = container.subscribe(provider, () => {
      renders += 1;
    });
    container.read(provider);
    return { leave, renders: () => renders, value: () => container.read(provider) };
  };
  const streams = async () => ((await sandbox.control('openStreams', {})) as unknown[]).length;
  return { phone, container, sandbox, topics, changes, watch, asked: phone.received, streams };
}

export const contestPage = (key: string) =>
  contestStateNotifierProvider({ id: contestID(key), configId: '' });
