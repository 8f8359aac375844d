/*
 * Drives a small machine through the real MachineNotifier on fake time, to check which questions
 * it asks and which answers it accepts. Each `look` effect leaves a resolver in `answers`, so the
 * index there is the order of asking and a test decides when, and in what order, questions are
 * answered. The events come from a start, from the passing of time and from the app's return; the
 * state is read back through the container.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { notifierProvider } from '../container/providers.ts';
import { appLogger } from '../services/log/log.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { TestPhone } from '../testing/phone.ts';
import { ask, type EffectsOf, type Machine, MachineNotifier, type RunnerEvent } from './machine.ts';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

interface Search {
  readonly found?: string;
  readonly isOn?: boolean;
  readonly asked?: number | undefined;
}
type SearchEvent = { kind: 'started' } | { kind: 'found'; what: string } | RunnerEvent;
type SearchEffect = { kind: 'look' };

/** Looks at the start, whenever time passes and when the app comes back, until something is found. */
const searchMachine: Machine<Search, SearchEvent, SearchEffect> = {
  name: 'search',
  initial: {},
  // Any event but an answer asks anew, and `ask` stamps the state with the new time, which makes
  // earlier questions late. The state after an answer has no `isOn`, so `isRunning` turns false
  // and the runner stops its timer.
  next: (_, event, now) =>
    event.kind === 'found' ? [{ found: event.what }, []] : ask({ isOn: true }, { kind: 'look' }, now),
  isRunning: ({ isOn = false }) => isOn,
};

function begin() {
  const answers: ((what: string) => Promise<void>)[] = [];
  class SearchNotifier extends MachineNotifier<Search, SearchEvent, SearchEffect> {
    protected readonly machine = searchMachine;
    protected readonly effects: EffectsOf<SearchEvent, SearchEffect> = {
      look: () =>
        new Promise((resolve) =>
          answers.push(async (what) => {
            resolve({ kind: 'found', what });
            // Lets the promise chain behind `resolve` run up to the dispatch, so that a test can
            // check the state right after awaiting the answer.
            await vi.advanceTimersByTimeAsync(0);
          }),
        ),
    };
    start = () => this.dispatch({ kind: 'started' });
  }
  const searchProvider = notifierProvider('search', SearchNotifier);
  const phone = new TestPhone();
  const { container } = phone;
  container.notifier(searchProvider).start();
  return {
    answers,
    comeBack: () => phone.setForeground(true),
    startAnew: () => {
      container.invalidate(searchProvider);
      container.notifier(searchProvider).start();
    },
    signOut: () => {
      container.notifier(sessionEpochProvider).state += 1;
    },
    found: () => container.read(searchProvider).found,
  };
}

test('a machine runs to its end though nobody watches, and only the answer to its last question counts', async () => {
  const log = vi.spyOn(appLogger, 'debug').mockReturnValue();
  const { answers, comeBack, found } = begin();
  // With a period of 2000 ms, ticks fall at 2000 and 4000. Together with the start and the return
  // at 4500 that makes four questions, of which the one at index 3 is the last.
  await vi.advanceTimersByTimeAsync(4500);
  comeBack();
  expect(answers).toHaveLength(4);
  await answers[2]!('an old shoe');
  expect(found()).toBeUndefined();
  await answers[3]!('a pearl');
  expect(found()).toBe('a pearl');
  await vi.advanceTimersByTimeAsync(500);
  comeBack();
  expect(answers).toHaveLength(4);
  expect(log.mock.calls.flat()).toEqual([
    'search: started → look',
    'search: timePassed → look',
    'search: timePassed → look',
    'search: resumed → look',
    'search: found → too late',
    'search: found',
  ]);
});

test('it ends with the session', async () => {
  const { answers, signOut, found } = begin();
  signOut();
  await answers[0]!('a pearl');
  await vi.advanceTimersByTimeAsync(5000);
  expect([found(), answers.length]).toEqual([undefined, 1]);
});

test('one that was built anew in the middle runs again', async () => {
  const { answers, startAnew } = begin();
  startAnew();
  await vi.advanceTimersByTimeAsync(2500);
  // One question from each of the two starts and one from the tick at 2000. A fourth would mean
  // that the timer of the former life still asks, a missing third that the new life got no timer.
  expect(answers).toHaveLength(3);
});
