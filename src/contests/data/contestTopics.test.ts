/*
 * Plays a signed-in player against the sandbox and checks which push topics his phone follows as
 * he joins a contest, the contest ends and he signs out. Neither test calls the topic code itself:
 * they only watch a provider that loads contests, move the clock with `pass` and compare what was
 * subscribed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import { contestPage, openContests, PHONE } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest runs a function returned from `beforeEach` after the test, so the fake clock does not
  // leak into the next one.
  return () => vi.useRealTimers();
});

test('push topics follow the part that the player takes', async () => {
  const { sandbox, container, watch, topics, changes } = await openContests();
  const { id } = container.read(currentUserStateNotifierProvider)!;
  const C = contestID('live');
  watch(contestPage('live'));
  await pass(1000);
  expect(changes).toEqual([]);
  await sandbox.control('setPlayer', { contest: 'live', phone: PHONE });
  await pass(1000);
  // The exact order can be compared because `topicsOf` lists the topics in this order and each
  // change waits for the one before it.
  expect(changes).toEqual([
    `+cash-battle-${C}-user-${id}`,
    `+cash-battle-${C}`,
    `+cash-battle-user-${C}-${id}`,
  ]);
  await sandbox.control('setContest', { contest: 'live', state: 'done' });
  await pass(1000);
  // A contest that is done still has the player's entry, so `hasJoined` keeps the first topic
  // while `isRunning` drops the other two.
  expect([...topics]).toEqual([`cash-battle-${C}-user-${id}`]);
  await container.read(sessionManagerProvider).signOut();
  await pass(1000);
  expect([...topics]).toEqual([]);
});

test('whoever signs in is called to his contests without opening one', async () => {
  const { container, watch, topics } = await openContests();
  const { id } = container.read(currentUserStateNotifierProvider)!;
  watch(homeScreenContestNotifierProvider);
  await pass(1000);
  // Other contests of his may add topics of their own, so only this one is looked for.
  expect([...topics]).toContain(`cash-battle-user-${contestID('joined')}-${id}`);
});
