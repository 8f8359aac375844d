/*
 * Follows the player's contests on home while a sandbox changes them. The tests watch the tile's
 * provider, set a new state through `control`, refresh home where needed and let time pass before
 * they read what the tile shows. That order matters, since the value is expected to change only
 * after the news has been fetched and worked through.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { openContests, PHONE } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { NO_MONEY, subtract, toRupees } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import { contestView } from '../rules/contestView.ts';
import { activeContestTileNotifierProvider, latestJoinedContestProvider } from './activeContests.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

// Runs once for each way to end, as a cancelled contest must be told just like a finished one.
test.each(['done', 'cancelled'])('the end of the last joined contest is told once: %s', async (state) => {
  const { container, phone, sandbox, watch } = await openContests();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const shown = () => tile.value().shown.map((one) => one.id);
  await pass(1000);
  const home = () => container.notifier(homeScreenContestNotifierProvider).refresh(false);
  // Stored before the contest ends, so that its end concerns the last joined contest.
  await container.notifier(latestJoinedContestProvider).storeJoinedContestId(id);
  await sandbox.control('setContest', { contest: id, state });
  await home();
  await pass(1000);
  expect(shown()[0]).toBe(id);
  const [finished] = tile.value().shown;
  expect(finished?.state).toBe(state);
  const told = container.notifier(activeContestTileNotifierProvider);
  // Stands for a newer join: crowning the finished contest must leave another contest's id alone.
  await phone.preferences.set('joinedContestID', 'another');
  await told.markContestCrowned(finished!);
  expect(phone.preferences.getString('joinedContestID')).toBe('another');
  // Puts the old id back to show that the contest stays away even then, so its crowning has to be
  // remembered apart from this preference.
  await phone.preferences.set('joinedContestID', id);
  await home();
  await pass(1000);
  expect(shown()).not.toContain(id);
});

test('the prize of a contest that ends is in the wallet at once, and its lost result is asked for again', async () => {
  const { container, sandbox, watch } = await openContests();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const wallet = watch(walletStateNotifierProvider);
  await pass(1000);
  const home = container.notifier(homeScreenContestNotifierProvider);
  await container.notifier(latestJoinedContestProvider).storeJoinedContestId(id);
  // Taken before the games and the end are set, so that the later difference is what this contest
  // has paid. A wallet without data counts as no money.
  const before = wallet.value().data?.rmgRupees ?? NO_MONEY;
  await sandbox.control('setGames', { contest: id, phone: PHONE, games: [{ points: 900 }] });
  await sandbox.control('setContest', { contest: id, state: 'done' });
  // Has to come before the refresh, so that the request for the finished contest is the one that
  // gets lost.
  await sandbox.control('failNext', { operation: 'getCashBattle', cut: true });
  await home.refresh(false);
  await pass(1000);
  // Nothing in this test refreshes the wallet, so the new balance must follow from the end of the
  // contest, even with its result lost.
  const won = subtract(wallet.value().data?.rmgRupees ?? NO_MONEY, before);
  expect(toRupees(won)).toBeGreaterThan(0);
  // Gives the lost request a second chance; the reward in the entry must then equal the gain seen
  // in the wallet.
  await home.refresh(false);
  await pass(1000);
  expect(tile.value().shown[0]).toMatchObject({ id, state: 'done', entry: { cashReward: won } });
});

test('who was thrown out reads so on home, though he has not opened the contest', async () => {
  const { sandbox, watch } = await openContests();
  const id = contestID('joined');
  // `banned` is false on purpose of the case: a disqualification is enough for the phase, without
  // a ban.
  const disqualification = { banned: false, longReason: 'Two phones', reasons: [] };
  await sandbox.control('setPlayer', { contest: id, phone: PHONE, disqualification });
  await sandbox.control('setContest', { contest: id, state: 'in_review' });
  const tile = watch(activeContestTileNotifierProvider);
  await pass(1000);
  const own = tile.value().shown.find((one) => one.id === id);
  // The contest itself is `in_review`, so the phase has to come from the player's entry. Should
  // the contest be missing from the tile, `own` is undefined and the test fails too.
  expect(own && contestView(own).phase).toBe('disqualified');
});
