/*
 * Watches the user's own games on faked time while the sandbox moves the contest on. The place of
 * the first game has to turn from null into a number without the test asking for a refresh.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { getContestUserGameSessionsProvider } from './playerGames.ts';

vi.mock('../../services/log/log.ts');

// Vitest runs the returned function after each test, which gives the real clock back.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test.each(['in_review', 'done'])('an open proof learns how the last game has ended: %s', async (state) => {
  const { container, sandbox, watch } = await openContests();
  const userId = container.read(currentUserStateNotifierProvider)!.id;
  const games = watch(getContestUserGameSessionsProvider({ contestId: contestID('joined'), userId }));
  await pass(1000);
  // A function, so each call reads the games as they are then.
  const place = () => games.value().data?.[0]?.data.position;
  expect(place()).toBeNull();
  await sandbox.control('setContest', { contest: 'joined', state });
  await pass(1000);
  expect(place()).toBeGreaterThan(0);
});
