/*
 * Plays contest news against a sandbox server under fake time and checks who learns what. The
 * first test watches one contest through a tile, a page and a bare card, changes it by stream, by
 * a late answer and after a break, and expects the three to agree at each step. The second hands
 * news over directly and checks how it merges with a list. Watching has to come first, because
 * news reaches a contest only while something subscribes to its id.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contestID } from '../../../sandbox/contests/plans.ts';
import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import { openContests } from '../../testing/openContests.ts';
import { pass, settle } from '../../testing/phone.ts';
import { fromRupees } from '../../value/paise.ts';
import { Contest } from '../contest.ts';
import { activeContestTileNotifierProvider } from './activeContests.ts';
import { contestNewsProvider, newestContestProvider, withNews } from './contestNews.ts';
import { contestRepositoryProvider } from './contestRepository.ts';
import { contestStateNotifierProvider } from './contestState.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest runs a function returned from beforeEach as the cleanup of that test.
  return () => vi.useRealTimers();
});

test('what one screen learns of a contest, all others know at once, without a request', async () => {
  const { sandbox, container, watch, asked } = await openContests();
  const id = contestID('joined');
  const tile = watch(activeContestTileNotifierProvider);
  const page = watch(contestStateNotifierProvider({ id }));
  const card = watch(newestContestProvider({ id }));
  await pass(1000);
  const told = () => [
    tile.value().shown.find((one) => one.id === id)?.state,
    card.value()?.state,
    page.value().data?.state,
  ];
  const all = (state: string) => [state, state, state];
  expect(told()).toEqual(all('live'));

  // Only the two list operations are counted. Loads by getCashBattle are left out, as the test
  // sends one itself and the page sends another when its stream reopens.
  const lists = ['homeScreenUserContest', 'getTimeSlottedContestGroup'];
  const requests = async () => (await Promise.all(lists.map(asked))).flat().length;
  const before = await requests();
  // An answer that is on its way while the contest moves on.
  await sandbox.control('failNext', { operation: 'getCashBattle', takesEffect: true, delay: 3000 });
  // Not awaited, as the answer is held back for 3000 ms. Its order number is drawn on sending, so
  // the stream's news below gets a higher one.
  container.read(contestRepositoryProvider).getCashBattle(id, 1);
  await settle();
  await sandbox.control('setContest', { contest: id, state: 'in_review' });
  await settle();
  expect(told()).toEqual(all('review'));
  // 4000 ms outlast the delay of 3000, so the older answer has come in by now and must not bring
  // "live" back.
  await pass(4000);
  expect(told()).toEqual(all('review'));

  await sandbox.control('cutStreams', {});
  // Changed while no stream is open: the page learns it from the reload that follows the
  // reopening, and its news reaches the tile and the card.
  await sandbox.control('setContest', { contest: id, state: 'live' });
  await pass(5000);
  expect(told()).toEqual(all('live'));
  expect(await requests()).toBe(before);

  await container.read(sessionManagerProvider).signOut();
  await settle();
  expect(card.value()).toBeUndefined();
  for (const shown of [page, card]) shown.leave();
});

test('what nobody shows any more is forgotten, and a list keeps what only it has told', async () => {
  const { container, watch } = await openContests();
  const id = contestID('open');
  const card = watch(newestContestProvider({ id }));
  const told = { id, startsAt: null };
  const listed = Contest.read({ ...told, state: 'open', config: { entryFee: 25 }, entryInfo: {} });
  // The news has a state and a size but no fee, so the merged contest takes "live" and 9 from it
  // and keeps the list's fee of 25 rupees.
  container.read(contestNewsProvider).take(Contest.read({ ...told, state: 'live', currentSize: 9 }));
  expect(withNews(listed, card.value())).toMatchObject({
    state: 'live',
    joined: 9,
    fee: { full: fromRupees(25) },
  });
  card.leave();
  await pass(3000);
  // This read builds a new notifier, which starts without any news.
  expect(container.read(newestContestProvider({ id }))).toBeUndefined();
});
