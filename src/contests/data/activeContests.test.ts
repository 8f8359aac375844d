import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { activeContestTileNotifierProvider, latestJoinedContestProvider } from './activeContests.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

vi.mock('../../services/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test.each(['done', 'cancelled'])('the end of the last joined contest is told once: %s', async (state) => {
  const { container, phone, sandbox, watch } = await openContests();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const shown = () => tile.value().shown.map((one) => one.id);
  await pass(1000);
  const home = () => container.notifier(homeScreenContestNotifierProvider).refresh(false);
  await container.notifier(latestJoinedContestProvider).storeJoinedContestId(id);
  await sandbox.control('setContest', { contest: id, state });
  await home();
  await pass(1000);
  expect(shown()[0]).toBe(id);
  const [finished] = tile.value().shown;
  expect(finished?.state).toBe(state);
  const told = container.notifier(activeContestTileNotifierProvider);
  await phone.preferences.set('joinedContestID', 'another');
  await told.markContestCrowned(finished!);
  expect(phone.preferences.getString('joinedContestID')).toBe('another');
  await phone.preferences.set('joinedContestID', id);
  await home();
  await pass(1000);
  expect(shown()).not.toContain(id);
});
