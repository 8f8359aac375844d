/*
 * Drives the contest providers together against the sandbox, to show that lists, pages, tiles and
 * streams agree and cause no needless requests. Each test takes a fresh phone from `begin`,
 * watches providers as screens would, changes contests through `sandbox.control` and moves the
 * fake clock with `pass` or `settle`. It then compares the values shown with the requests
 * received. The order matters: a failure has to be armed before the request that it should hit,
 * and a baseline count taken before the step that it measures.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
// Its code comes later in the app; here it has to be there at once.
import '../../api/streams.ts';
import { sessionManagerProvider } from '../../auth/sessionManager.ts';
import type { Provider } from '../../container/providers.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../../services/config.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { fromRupees } from '../../value/paise.ts';
import { activeContestTileNotifierProvider, latestJoinedContestProvider } from './activeContests.ts';
import { newestContestProvider } from './contestNews.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { contestStateNotifierProvider } from './contestState.ts';
import { contestUsersNotifierProvider } from './contestUsers.ts';
import { getGameContestProvider } from './gameContests.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { getContestPromotionThemeNotifierProvider } from './promotionTheme.ts';
import { refreshHomeContests } from './refreshHomeContests.ts';

vi.mock('../../services/log.ts');

const PHONE = '+919000000001';

beforeEach(() => {
  // This is 12:00 noon in India, so the seconds that the tests let pass never reach the midnight
  // at which the day lists reload.
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

/** A phone whose player is signed in, and what it asks for. */
async function begin() {
  const topics = new Set<string>();
  const changes: string[] = [];
  // `changes` keeps the order of the calls and `topics` their result, so a test can check either.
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
  const phone = (await new TestPhone({ platform: { pushTopics } }).signIn({ phone: PHONE })).start();
  const { container, sandbox } = phone;
  // Set before a test watches its first contest, so that pages find streams enabled when they
  // load.
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({ enable_sse: 'true' });
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  // Clears what the sign-in and the loading of the user have asked for, so that the counts in a
  // test start at zero.
  await sandbox.control('forgetRequests', {});
  // Stands in for a screen. `renders` counts the notifications of the provider and not the reads,
  // `value` reads the present state, and `leave` ends the subscription as closing the screen
  // would.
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

const contest = (key: string) => contestStateNotifierProvider({ id: contestID(key), configId: '' });

test('a contest is loaded once, followed by one stream, and found again after a break', async () => {
  const { sandbox, container, watch, asked, streams } = await begin();
  const page = watch(contest('open'));
  await pass(1000);
  // Two further fetches in the same moment must neither open a second stream nor ask for
  // `getContest` again.
  container.notifier(contest('open')).fetchContest();
  container.notifier(contest('open')).fetchContest();
  await pass(1000);
  expect([await streams(), (await asked('getContest')).length]).toEqual([1, 1]);
  expect(page.value()).toMatchObject({ status: 'data', data: { state: 'open' } });

  const repeat = async () => {
    await sandbox.control('repeatContest', { contest: 'open' });
    await settle();
    return page.renders();
  };
  // The left call runs first, so equal counts mean that the second repeat of an unchanged contest
  // caused no render. The first one is allowed to.
  expect(await repeat()).toBe(await repeat());
  // Only what the player would pay has changed.
  await sandbox.control('setContest', { contest: 'open', entryInfo: { feeBreakUp: { bonus: 9 } } });
  await settle();
  expect(page.value()).toMatchObject({ data: { fee: { bonus: fromRupees(9) } } });

  // The contest goes live while its stream is down, so the page can learn of it only by finding
  // its way back within the 5 seconds.
  await sandbox.control('cutStreams', {});
  await sandbox.control('setContest', { contest: 'open', state: 'live' });
  await pass(5000);
  expect(page.value()).toMatchObject({ data: { state: 'live' } });

  // Back from the background: the stream looks after itself, unless the server had refused it.
  const catchUp = () => container.notifier(contest('open')).catchUp();
  // Taken before `catchUp`, since the break above may have caused loads of its own.
  const loads = (await asked('getCashBattle')).length;
  catchUp();
  await pass(1000);
  expect(await asked('getCashBattle')).toHaveLength(loads);
  // The refusal waits for the next `getContest`, and cutting the streams brings that request
  // about. Unlike after the plain cut above, no stream is open 5 seconds later.
  await sandbox.control('failNext', { operation: 'getContest', status: 404 });
  await sandbox.control('cutStreams', {});
  await pass(5000);
  expect(await streams()).toBe(0);
  // A refused stream does not come back by itself, so this call has to open it anew.
  catchUp();
  await pass(1000);
  expect(await streams()).toBe(1);
  page.leave();
  // The stream may outlive its last watcher for a moment, so the server is asked only after 3
  // seconds.
  await pass(3000);
  expect(await streams()).toBe(0);
});

test('a page that is left during the load opens no stream; one that fails says so until it is back', async () => {
  const { sandbox, container, watch, asked } = await begin();
  // The page is left while its first answer is still 3 seconds away. Waiting for 6 lets that
  // answer arrive, and it must not open a stream for a page that nobody watches.
  await sandbox.control('failNext', { operation: 'getCashBattle', delay: 3000 });
  watch(contest('open')).leave();
  await pass(6000);
  expect(await asked('getContest')).toEqual([]);

  const page = watch(contest('full'));
  await pass(1000);
  await sandbox.control('failNext', { operation: 'getCashBattle', error: 'No such luck' });
  // A failed `reload` reports false to its caller and leaves the contest on the page.
  expect(await container.notifier(contest('full')).reload()).toBe(false);
  expect(page.value().status).toBe('data');
  // Armed again because `failNext` was used up by the reload. This time `fetchContest` meets the
  // same failure and puts it into the page's state.
  await sandbox.control('failNext', { operation: 'getCashBattle', error: 'No such luck' });
  await container.notifier(contest('full')).fetchContest();
  expect(page.value()).toMatchObject({ status: 'error', error: { message: 'No such luck' } });
  // News of the contest replaces the error without anyone asking for a reload.
  await sandbox.control('setContest', { contest: 'full', state: 'live' });
  await pass(1000);
  expect(page.value()).toMatchObject({ status: 'data', data: { state: 'live' } });
});

test('a page for no contest says so in place of loading for ever', async () => {
  const { watch } = await begin();
  // With no id in the key there is nothing to ask the server for, so the state has to become an
  // error by itself.
  const page = watch(contestStateNotifierProvider({}));
  await pass(100);
  expect(page.value().status).toBe('error');
});

test('push topics follow the part that the player takes', async () => {
  const { sandbox, container, watch, topics, changes } = await begin();
  const { id } = container.read(currentUserStateNotifierProvider)!;
  const C = contestID('live');
  watch(contest('live'));
  await pass(1000);
  // The player has not joined this contest yet, so merely watching it subscribes to nothing.
  expect(changes).toEqual([]);
  await sandbox.control('setPlayer', { contest: 'live', phone: PHONE });
  await pass(1000);
  expect(changes).toEqual([
    `+cash-battle-${C}-user-${id}`,
    `+cash-battle-${C}`,
    `+cash-battle-user-${C}-${id}`,
  ]);
  await sandbox.control('setContest', { contest: 'live', state: 'done' });
  await pass(1000);
  // The first topic depends on the entry alone and outlives the contest. The other two also need
  // it to be running.
  expect([...topics]).toEqual([`cash-battle-${C}-user-${id}`]);
  await container.read(sessionManagerProvider).signOut();
  await pass(1000);
  expect([...topics]).toEqual([]);
});

test('a list with nothing today asks for more days, each list for itself', async () => {
  const { watch, asked } = await begin();
  const lists = ['late-night', 'high-noon'].map((groupID) => watch(getGameContestProvider({ groupID })));
  await pass(2000);
  const periods = ['today', 'tomorrow', 'post_tomorrow'];
  // Both lists are empty today, so each asks for one, two and then three periods: two lists with
  // three questions make six.
  const expected = lists.flatMap((_, list) =>
    [1, 2, 3].map((days) => ({
      groupID: ['late-night', 'high-noon'][list],
      groupPeriods: periods.slice(0, days),
    })),
  );
  const opts = (await asked('getTimeSlottedContestGroup')).map(({ variables }) => Object(variables).opts);
  expect(opts).toHaveLength(6);
  // The requests of the two lists may interleave, so the order is left open. Together with the
  // length of six this still rules out extra questions.
  expect(opts).toEqual(expect.arrayContaining(expected));
  // Each list has found one contest for tomorrow and yet went on to the third period, because
  // `isEmptyToday` looks at today only.
  expect(lists.map((list) => list.value().data?.tomorrow.length)).toEqual([1, 1]);
});

test('a pull reloads the lists that are shown, and keeps what cannot be read', async () => {
  const { container, sandbox, watch, asked } = await begin();
  await sandbox.control('setTheme', { theme: 'weekend_bonanza' });
  const home = watch(homeScreenContestNotifierProvider);
  watch(getContestPromotionThemeNotifierProvider);
  await pass(1000);
  // Kept from before the failure, to be compared with what the list still shows after it.
  const own = home.value().data;
  expect(own?.live.length).toBeGreaterThan(0);
  // The notifier catches this failure and carries the former contests over, so the status below
  // stays `data` and does not become an error.
  await sandbox.control('failNext', { operation: 'homeScreenUserContest', error: 'Down' });
  refreshHomeContests(container);
  await pass(2000);
  expect(home.value()).toMatchObject({ status: 'data', data: { live: own?.live } });
  const groups = (await asked('getTimeSlottedContestGroup')).map(
    ({ variables }) => Object(variables).opts.groupID,
  );
  // Compared as sets, because a list that is empty today asks several times for the same group.
  expect(new Set(groups)).toEqual(
    new Set(['all-day', 'happy-hours', 'high-noon', 'guaranteed', 'multiplier', 'late-night']),
  );
});

test('players are asked for every 20 seconds at most, and once more when the ranks are final', async () => {
  const { container, sandbox, watch, asked } = await begin();
  const provider = contestUsersNotifierProvider({ contestId: contestID('live') });
  const users = watch(provider);
  const pull = () => container.notifier(provider).refreshLeaderboardIfStale();
  // This pull comes during the first load and the one after `pass` while the answer is still
  // fresh, so together they add nothing to the one request.
  pull();
  await pass(1000);
  await pull();
  expect(users.value().data?.users.length).toBeGreaterThan(0);
  expect(await asked('getCashBattleUsers')).toHaveLength(1);
  await pass(20_000);
  await pull();
  expect(await asked('getCashBattleUsers')).toHaveLength(2);
  // The sandbox's `in_review` reaches the app as `review`. That change loads the players even
  // though the last answer is only just in.
  await sandbox.control('setContest', { contest: 'live', state: 'in_review' });
  await pass(1000);
  expect(await asked('getCashBattleUsers')).toHaveLength(3);
});

test('what one screen learns of a contest, all others know at once, without a request', async () => {
  const { sandbox, container, watch, asked } = await begin();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const page = watch(contestStateNotifierProvider({ id }));
  const card = watch(newestContestProvider({ id }));
  await pass(1000);
  // Reads the same contest by three ways, the tile, the card and the page, so one comparison shows
  // whether they agree.
  const told = () => [
    tile.value().shown.find((one) => one.id === id)?.state,
    card.value()?.state,
    page.value().data?.state,
  ];
  const all = (state: string) => [state, state, state];
  expect(told()).toEqual(all('live'));

  const lists = ['homeScreenUserContest', 'getTimeSlottedContestGroup'];
  const requests = async () => (await Promise.all(lists.map(asked))).flat().length;
  // Counted after the first loads, so that any later request for a list shows up as a difference.
  const before = await requests();
  // An answer that is on its way while the contest moves on.
  await sandbox.control('failNext', { operation: 'getCashBattle', takesEffect: true, delay: 3000 });
  // Not awaited, since its answer has to arrive after the change to `in_review` below.
  container.read(contestRepositoryProvider).getCashBattle(id, 1);
  await settle();
  await sandbox.control('setContest', { contest: id, state: 'in_review' });
  await settle();
  expect(told()).toEqual(all('review'));
  // The 3 seconds of delay are over by now, so the late answer has come. It must not set the
  // contest back to `live`.
  await pass(4000);
  expect(told()).toEqual(all('review'));

  await sandbox.control('cutStreams', {});
  // Here the contest really does go back from review to live. A rule that lets a state only move
  // forward would fail, as what counts is which news is newer.
  await sandbox.control('setContest', { contest: id, state: 'live' });
  await pass(5000);
  expect(told()).toEqual(all('live'));
  expect(await requests()).toBe(before);

  // What nobody shows is forgotten, and so is all at the sign-out.
  await container.read(sessionManagerProvider).signOut();
  await settle();
  // The card is still being watched, so its contest is gone because of the sign-out and not for
  // want of a watcher.
  expect(card.value()).toBeUndefined();
  for (const shown of [page, card]) shown.leave();
});

test('the end of the last joined contest is told once', async () => {
  const { container, phone, sandbox, watch } = await begin();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const shown = () => tile.value().shown.map((one) => one.id);
  await pass(1000);
  // `false` reloads the player's contests without asking again whether playing for money is open.
  const home = () => container.notifier(homeScreenContestNotifierProvider).refresh(false);
  await container.notifier(latestJoinedContestProvider).storeJoinedContestId(id);
  await sandbox.control('setContest', { contest: id, state: 'done' });
  await home();
  await pass(1000);
  // The contest has ended, but it stays first on the tile until its end has been marked as told.
  expect(shown()[0]).toBe(id);
  const [finished] = tile.value().shown;
  expect(finished?.state).toBe('done');
  const told = container.notifier(activeContestTileNotifierProvider);
  // Another contest takes the stored place before the finished one is marked. Marking must leave
  // that newer id alone.
  await phone.preferences.set('joinedContestID', 'another');
  await told.markContestCrowned(finished!);
  expect(phone.preferences.getString('joinedContestID')).toBe('another');
  // Even with the old id stored again, the finished contest must not return to the tile, as its
  // end has already been told.
  await phone.preferences.set('joinedContestID', id);
  await home();
  await pass(1000);
  expect(shown()).not.toContain(id);
});
