/*
 * Tests the paged list by playing the server by hand: a list of letters records the pages it asks
 * for, and the test answers or fails them when it likes. This makes overlapping requests, failures
 * and retries repeatable without a network. The letters shown, the loader state and the cursors
 * asked for are then compared. The last test is about debounce and runs on fake timers instead.
 */
import { expect, test, vi } from 'vitest';
import { Container } from '../container/container.ts';
import { notifierProvider } from '../container/providers.ts';
import { debounce } from '../services/time/debounce.ts';
import { GraphqlErrorsException, TimeoutException } from './failures.ts';
import { InfiniteScrollDataNotifier, type PageArgs, PageInfo, type PaginatedResponse } from './pagedList.ts';

vi.mock('../services/log/log.ts');

/** Answers, by hand and in any order, the pages that a list has asked for. */
function listOfLetters() {
  // One entry for each call of fetchPage, oldest first. Entries stay after they are answered, so a
  // test can count requests and still answer an old one late.
  const asked: {
    first: number;
    after: string | null;
    answer(letters: string, more?: boolean): void;
    fail(error: Error): void;
  }[] = [];
  class Letters extends InfiniteScrollDataNotifier<string> {
    pageSize = 2;
    fetchPage = ({ first, after }: PageArgs) =>
      new Promise<PaginatedResponse<string>>((resolve, reject) =>
        asked.push({
          first,
          after,
          fail: reject,
          // Each letter is an item with its own cursor: "cd" gives the cursors "after c" and
          // "after d", so the next request must carry "after d".
          answer: (letters, hasNextPage = true) =>
            resolve({
              edges: [...letters].map((node) => ({ cursor: `after ${node}`, node })),
              pageInfo: PageInfo({ hasNextPage, hasPreviousPage: false }),
            }),
        }),
      );
  }
  const provider = notifierProvider('letters', Letters, { keepAlive: true });
  const container = new Container();
  const list = container.notifier(provider);
  const state = () => {
    const { data, loaderState, hasData } = container.read(provider);
    return [data.join(''), loaderState.kind, hasData];
  };
  // Waits before answering too, because the first page is asked for only after the list has been
  // built.
  const next = async (letters: string, more?: boolean) => {
    await settled();
    asked.at(-1)!.answer(letters, more);
    await settled();
  };
  return { asked, list, state, next, read: () => container.read(provider) };
}

/**
 * A timer runs after the promise callbacks that are already queued, so an answer has reached the
 * state by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('a failed page takes nothing away, and is asked for again', async () => {
  const { asked, list, state, next, read } = listOfLetters();
  expect(state()).toEqual(['', 'loading', true]);
  await next('ab');
  // The second call is ignored: the first has marked the list as loading before it waits for
  // anything. Two requests in all, not three.
  list.loadNextPage();
  list.loadNextPage();
  await next('cd');
  expect(asked).toHaveLength(2);
  list.loadNextPage();
  asked.at(-1)!.fail(new GraphqlErrorsException([{ message: 'database is away' }]));
  await settled();
  // The words of a GraphQL error are withheld from the player, while the timeout below keeps its
  // own sentence.
  expect(read().loaderState).toMatchObject({ message: 'Something went wrong, please try again' });
  list.loadNextPage();
  asked.at(-1)!.fail(new TimeoutException());
  await settled();
  expect(state()).toEqual(['abcd', 'error', true]);
  expect(read().loaderState).toMatchObject({
    args: { first: 2, after: 'after d' },
    message: 'Connection timed out. Please check your internet and try again.',
  });
  list.loadNextPage();
  await next('e', false);
  // The page with "e" said that none follows, so this call sends nothing and the cursors below
  // stay at five.
  await list.loadNextPage();
  expect([asked.map(({ after }) => after), state()]).toEqual([
    [null, 'after b', 'after d', 'after d', 'after d'],
    ['abcde', 'idle', true],
  ]);
});

test.each([
  ['refresh', ''],
  ['reloadFirstPage', 'abcd'],
] as const)('%s wins over a page under way', async (reload, shownMeanwhile) => {
  const { asked, list, state, next } = listOfLetters();
  await next('ab');
  list.loadNextPage();
  await next('cd');
  list.loadNextPage();
  list[reload]();
  expect(state()[0]).toBe(shownMeanwhile);
  // The third page is answered after the reload was sent. It must be dropped, or "ef" would show
  // up beside or in place of "xy".
  asked[2]!.answer('ef');
  await next('xy');
  expect(state()).toEqual(['xy', 'idle', true]);
  list.loadNextPage();
  expect(asked.at(-1)!.after).toBe('after y');
});

test('all that was read is read anew as one page, and the next one follows it', async () => {
  const { asked, list, state, next } = listOfLetters();
  await next('ab');
  list.loadNextPage();
  await next('cd');
  // Four letters are held and a page has two, so the reload asks for max(4, 2) = 4 from the start.
  list.reloadAll();
  expect(state()[0]).toBe('abcd');
  asked.at(-1)!.fail(new TimeoutException());
  await settled();
  // The retry takes its size from the failed request. With the usual two, "bcde" would shrink to
  // half of what the player had.
  list.loadNextPage();
  await next('bcde');
  expect(state()).toEqual(['bcde', 'idle', true]);
  list.loadNextPage();
  await next('f');
  expect(asked.slice(2).map(({ first, after }) => [first, after])).toEqual([
    [4, null],
    [4, null],
    [2, 'after e'],
  ]);
});

test('a list that was read to its end can be tried again when its reload has failed', async () => {
  const { asked, list, state, next } = listOfLetters();
  await next('ab', false);
  list.reloadFirstPage();
  asked.at(-1)!.fail(new TimeoutException());
  await settled();
  // The last known page info still says that nothing follows; the error state is what lets this
  // retry through.
  list.loadNextPage();
  await next('xa', false);
  expect(state()).toEqual(['xa', 'idle', true]);
});

test('an empty list is empty, and no error', async () => {
  const { state, next } = listOfLetters();
  await next('', false);
  expect(state()).toEqual(['', 'idle', false]);
});

test('only the last of quick requests is carried out', () => {
  vi.useFakeTimers();
  const done: string[] = [];
  debounce('code', 300, () => done.push('a'));
  vi.advanceTimersByTime(299);
  // Comes 1 ms before "a" is due and starts the 300 ms again, so "b" is due at 599, just where the
  // next advance ends. The other name has its own timer.
  debounce('code', 300, () => done.push('b'));
  debounce('other', 0, () => done.push('at once'));
  vi.advanceTimersByTime(300);
  expect(done).toEqual(['at once', 'b']);
  vi.useRealTimers();
});
