/*
 * Counts the `getCashBattleUsers` requests that one contest's player list causes, since both too
 * many and too few would be wrong. The tests watch the notifier as a screen would, change the
 * contest in the sandbox and move a fake clock. Pulls and the return to the foreground respect the
 * age of the answer, while a change of the contest's state loads regardless of it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { contestPage, openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { contestUsersNotifierProvider } from './contestUsers.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('players are asked for every 20 seconds at most, and anew for who comes back and when the ranks are final', async () => {
  const { container, phone, sandbox, watch, asked } = await openContests();
  const provider = contestUsersNotifierProvider({ contestId: contestID('live') });
  const users = watch(provider);
  const pull = () => container.notifier(provider).refreshLeaderboardIfStale();
  // The first load is still running, so this pull returns at once and adds no request.
  pull();
  await pass(1000);
  // One second later the answer has not yet reached its `cachedUntil`, so the count stays at one.
  await pull();
  expect(users.value().data?.users.length).toBeGreaterThan(0);
  expect(await asked('getCashBattleUsers')).toHaveLength(1);
  await pass(20_000);
  await pull();
  expect(await asked('getCashBattleUsers')).toHaveLength(2);
  // Twenty seconds in the background make the answer stale, so coming back loads for the third
  // time.
  phone.setForeground(false);
  await pass(20_000);
  phone.setForeground(true);
  await pass(1000);
  expect(await asked('getCashBattleUsers')).toHaveLength(3);
  // The last answer is only a second or so old here, but `readAnew` does not look at
  // `cachedUntil`.
  await sandbox.control('setContest', { contest: 'live', state: 'in_review' });
  await pass(1000);
  expect(await asked('getCashBattleUsers')).toHaveLength(4);
});

test('final ranks are not taken from an answer that was under way before they were final', async () => {
  const { sandbox, watch, asked } = await openContests();
  // The first answer takes 3 seconds and the ranks become final after 1, so it may hold the ranks
  // from before.
  const late = { operation: 'getCashBattleUsers', takesEffect: true, delay: 3000 };
  watch(contestPage('live'));
  await pass(1000);
  await sandbox.control('failNext', late);
  watch(contestUsersNotifierProvider({ contestId: contestID('live') }));
  await pass(1000);
  await sandbox.control('setContest', { contest: 'live', state: 'in_review' });
  await pass(1000);
  expect(await asked('getCashBattleUsers')).toHaveLength(2);
});

test('final ranks whose answer gets lost are asked for again', async () => {
  const { sandbox, watch, asked } = await openContests();
  const users = watch(contestUsersNotifierProvider({ contestId: contestID('live') }));
  await pass(1000);
  // The cut request leaves the old players in place with an error, which is the condition under
  // which `readAnew` goes on trying.
  await sandbox.control('failNext', { operation: 'getCashBattleUsers', cut: true });
  await sandbox.control('setContest', { contest: 'live', state: 'in_review' });
  await pass(1000);
  expect(users.value()).toMatchObject({ status: 'error', data: { users: expect.any(Array) } });
  // The pause between tries is 5 seconds, so 6 are enough for one more: the first load, the lost
  // one and this one make three.
  await pass(6000);
  expect(users.value().status).toBe('data');
  expect(await asked('getCashBattleUsers')).toHaveLength(3);
});
