/*
 * Checks when home asks the server again for the contests to join, the player's own contests and
 * the promotion, and what stays on show when a request fails. Each test opens a container with a
 * sandbox server, sets the server up through `control`, watches the providers it needs and then
 * moves a faked clock with `pass`. The results are read from the watched values, or from the
 * requests that `asked` lists. The server has to be set up before the first watch where the first
 * load is what is tested.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { globalStatsForAppNotifierProvider } from '../../wallet/balance/globalStats.ts';
import { ContestPromotionTheme } from '../contestSlots.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { homeListsProvider } from './homeLists.ts';
import { getContestPromotionThemeNotifierProvider } from './promotionTheme.ts';
import {
  catchUpHomeContests,
  LISTS_STAY_GOOD_MS,
  refreshHomeContests,
  refreshPromotion,
  shownGroups,
} from './refreshHomeContests.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  // The fixed start keeps the steps of time the same on each run. Vitest calls the function
  // returned here after the test, so the real clock comes back even if the test fails.
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a pull reloads the lists that are shown, and keeps what cannot be read', async () => {
  const { container, sandbox, watch, asked } = await openContests();
  await sandbox.control('setTheme', { theme: 'weekend_bonanza' });
  const home = watch(homeScreenContestNotifierProvider);
  watch(getContestPromotionThemeNotifierProvider);
  await pass(1000);
  const own = home.value().data;
  expect(own?.live.length).toBeGreaterThan(0);
  // The failure hits the next request for own contests, which is the one the reload below makes.
  // The reload is not awaited, because its answers need the faked clock to move on.
  await sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Down' });
  refreshHomeContests(container);
  await pass(2000);
  expect(home.value()).toMatchObject({ status: 'data', data: { live: own?.live } });
  const groups = (await asked('getTimeSlottedContestGroup')).map(
    ({ variables }) => Object(variables).opts.groupID,
  );
  // The sets compare which groups were asked for, whatever the order or the number of requests.
  expect(new Set(groups)).toEqual(
    new Set(['all-day', 'happy-hours', 'high-noon', 'guaranteed', 'multiplier', 'late-night']),
  );
});

test('own contests that could not be read at the start are asked for once more', async () => {
  const { sandbox, watch } = await openContests();
  await sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Down' });
  const home = watch(homeScreenContestNotifierProvider);
  await pass(1000);
  // After the failed request there is an empty list, not missing data. Four seconds later the
  // repeat must have filled it without any call from here.
  expect(home.value().data?.live).toEqual([]);
  await pass(4000);
  expect(home.value().data?.live.length).toBeGreaterThan(0);
});

test('a visit to another page during the first load does not hide a pause', async () => {
  const { container, sandbox, watch } = await openContests();
  await sandbox.control('pauseFeature', { feature: 'rmg', message: 'Back soon' });
  await sandbox.control('failNext', { operation: 'rmgFeature', takesEffect: true, delay: 2000 });
  const home = watch(homeScreenContestNotifierProvider);
  await pass(500);
  // At 500 ms the `rmgFeature` answer, held back for 2000 ms, is still out, so this catch-up
  // overlaps the first load.
  catchUpHomeContests(container);
  await pass(5000);
  expect(home.value().data?.rmgFeatures).toMatchObject({ isOpen: false, closedMessage: 'Back soon' });
});

test('old lists are read anew though the phone’s date was set back', async () => {
  const { container, watch, asked } = await openContests();
  watch(homeListsProvider);
  await pass(1000);
  const askedBefore = (await asked('getTimeSlottedContestGroup')).length;
  // By the phone's date the list would now be almost a day short of its own loading time, and so
  // never old enough. The one further request expected below needs an age that does not follow
  // that date.
  vi.setSystemTime(Date.now() - 24 * 60 * 60_000);
  await pass(LISTS_STAY_GOOD_MS);
  catchUpHomeContests(container);
  await pass(1000);
  expect(await asked('getTimeSlottedContestGroup')).toHaveLength(askedBefore + 1);
});

test('the lists are read anew with the next day, and after a promotion', async () => {
  const { container, sandbox, watch, asked } = await openContests();
  watch(homeListsProvider);
  const theme = watch(getContestPromotionThemeNotifierProvider);
  const stats = watch(globalStatsForAppNotifierProvider);
  await pass(1000);
  const changeTheme = async (name: string) => {
    await sandbox.control('setTheme', { theme: name });
    refreshPromotion(container);
    // A minute is longer than LISTS_STAY_GOOD_MS, so a list loaded before one change of theme is
    // old enough to be reloaded at the next.
    await pass(60_000);
    expect(theme.value().status).toBe('data');
  };
  // Requests without a `groupID` are for the one list of everything, which is what home shows
  // without a promotion.
  const listOfAll = async () =>
    (await asked('getTimeSlottedContestGroup')).filter(({ variables }) => !Object(variables).opts.groupID)
      .length;
  await changeTheme('weekend_bonanza');
  expect(await listOfAll()).toBe(1);
  await changeTheme('default');
  expect(await listOfAll()).toBe(2);

  expect([stats.value().kind, (await asked('getGlobalStatsForApp')).length]).toEqual(['data', 1]);
  // The next midnight is taken from the calendar in the phone's time zone, so a day of 23 or 25
  // hours would be right too. Reaching it adds one request for the list, 2 to 3, and one for the
  // stats, 1 to 2.
  const midnight = Temporal.Now.zonedDateTimeISO().startOfDay().add({ days: 1 });
  await vi.advanceTimersByTimeAsync(midnight.epochMilliseconds - Date.now());
  await pass(1000);
  expect([await listOfAll(), (await asked('getGlobalStatsForApp')).length]).toEqual([3, 2]);
});

test('a promotion without groups of its own takes no contest off home', () => {
  // Mapping the empty `slotGroups` would give no list at all; the expected `[{}]` stands for one
  // request without a group.
  expect(shownGroups(ContestPromotionTheme({ theme: 'weekendBonanza', slotGroups: [] }))).toEqual([{}]);
});
