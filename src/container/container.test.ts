/*
 * Checks the container through its public side: providers are declared in a test, read or listened
 * to, changed, and compared with what the listeners were told. Time is faked, so the release of
 * unwatched state and the order of late answers are played through exactly. Asynchronous cases
 * collect the resolvers of their promises and answer them by index, in whatever order the case
 * needs. The session cases count up a session provider, which makes the container empty what
 * belongs to a player.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { AsyncValue } from './async.ts';
import { Container, override } from './container.ts';
import { AsyncNotifier, Notifier } from './notifier.ts';
import {
  asyncNotifierFamily,
  futureProvider,
  notifierFamily,
  notifierProvider,
  provider,
  stateProvider,
  streamProvider,
} from './providers.ts';

// A cell's release measures with setTimeout and performance.now, so both have to move with the
// faked time. Vitest runs the returned function after each test.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/**
 * set() makes a new object even for equal points, which lets a test tell a change of identity from
 * a change of value.
 */
class Round extends Notifier<{ points: number }, { seed: number; difficulty?: number }> {
  build() {
    return { points: 0 };
  }
  set(points: number) {
    this.state = { points };
  }
}
const roundProvider = notifierFamily('roundProvider', Round);

// Neither the order of the key's fields nor a field that is present but undefined makes another
// member: { seed: 3 } and { seed: 3, difficulty: undefined } share the 9 points.
test('members of a family are told apart by the values of their key', () => {
  const container = new Container();
  container.notifier(roundProvider({ seed: 1, difficulty: 2 })).set(7);
  expect(container.read(roundProvider({ difficulty: 2, seed: 1 })).points).toBe(7);
  expect(container.read(roundProvider({ seed: 2, difficulty: 1 })).points).toBe(0);
  container.notifier(roundProvider({ seed: 3 })).set(9);
  expect(container.read(roundProvider({ seed: 3, difficulty: undefined })).points).toBe(9);
});

test('a notifier tells of another object, a selection only of another value', () => {
  const container = new Container();
  const member = roundProvider({ seed: 1 });
  const whole = vi.fn();
  const selected = vi.fn();
  container.listen(member, whole);
  container.listen(member, selected, (round) => [round.points]);
  // The points stay 0 but the object is new: the listener to the whole state is called, while the
  // selection [0] equals the former [0] and stays silent.
  container.notifier(member).set(0);
  expect([whole.mock.calls.length, selected.mock.calls.length]).toEqual([1, 0]);
  container.notifier(member).set(1);
  expect(selected).toHaveBeenCalledExactlyOnceWith([1], [0]);
});

test('a computed value follows its sources, once per change and never half way', () => {
  const container = new Container();
  const base = stateProvider('base', () => 1);
  const double = provider('double', (ref) => ref.watch(base) * 2);
  const seen: number[] = [];
  // Records each build of the sum. The first gives 1 + 2 = 3, the second 2 + 4 = 6; a 4 in between
  // would mean that the new base had met the old double.
  const sum = provider('sum', (ref) => {
    seen.push(ref.watch(base) + ref.watch(double));
    return seen.at(-1);
  });
  const tell = vi.fn();
  container.listen(sum, tell);
  container.notifier(base).state = 2;
  expect(seen).toEqual([3, 6]);
  expect(tell).toHaveBeenCalledExactlyOnceWith(6, 3);
});

test('a released member disposes once, but not on the way from one screen to the next', () => {
  const container = new Container();
  const dispose = vi.fn();
  const tick = vi.fn();
  const timer = provider('timer', (ref) => {
    const handle = setInterval(tick, 100);
    ref.onDispose(() => {
      clearInterval(handle);
      dispose();
    });
    return {};
  });
  const leave = container.listen(timer, () => {});
  // The unwatched cell has 1000 ms before its release. The next listener comes after 300 ms, so
  // the timer that is still running finds the cell watched and leaves it alone.
  leave();
  vi.advanceTimersByTime(300);
  const leaveNext = container.listen(timer, () => {});
  vi.advanceTimersByTime(5000);
  expect(dispose).not.toHaveBeenCalled();
  leaveNext();
  vi.advanceTimersByTime(3000);
  expect(dispose).toHaveBeenCalledOnce();
  // Clears the ticks counted so far; in the next 1000 ms an interval left running would tick ten
  // times.
  tick.mockClear();
  vi.advanceTimersByTime(1000);
  expect(tick).not.toHaveBeenCalled();
});

describe('asynchronous notifiers', () => {
  // One resolver for each request, in the order of asking: index 0 is the answer to the first
  // build, higher ones belong to later loads.
  const answers: ((value: string) => void)[] = [];
  // build may name ask, which is initialised after it, because the arrow function looks it up only
  // when called, and by then the object is complete.
  class Users extends AsyncNotifier<string, { id: string }> {
    build = () => this.ask();
    reload = () => this.load(() => this.ask());
    private ask = () => new Promise<string>((resolve) => answers.push(resolve));
  }
  const usersProvider = asyncNotifierFamily('usersProvider', Users);
  const settle = async (index: number, text: string) => {
    answers[index]?.(text);
    // Advancing by nothing lets the promise callbacks run, so that the answer has reached the cell
    // before the test goes on.
    await vi.advanceTimersByTimeAsync(0);
  };
  beforeEach(() => {
    answers.length = 0;
  });

  test('keep former data while loading, and take the newest answer only', async () => {
    const container = new Container();
    const users = usersProvider({ id: 'a' });
    const read = (): AsyncValue<string> => container.read(users);
    container.listen(users, () => {});
    await settle(0, 'first');
    container.notifier(users).reload();
    expect(read()).toEqual({ status: 'loading', data: 'first' });
    container.notifier(users).reload();
    // The second reload is answered before the first, whose "late" must then be dropped.
    await settle(2, 'newest');
    await settle(1, 'late');
    expect(read()).toEqual({ status: 'data', data: 'newest' });
  });

  test('load anew when what makes them stale changes, and keep former data meanwhile', async () => {
    const container = new Container();
    const epoch = stateProvider('epoch', () => 0);
    const balance = futureProvider('balance', () => new Promise<string>((resolve) => answers.push(resolve)), {
      staleWith: epoch,
    });
    container.listen(balance, () => {});
    await settle(0, 'before');
    // The change of epoch builds the provider anew, and the former value is handed to loading(),
    // hence "before" beside the loading status.
    container.notifier(epoch).state += 1;
    expect(container.read(balance)).toEqual({ status: 'loading', data: 'before' });
    await settle(1, 'after');
    expect(container.read(balance)).toEqual({ status: 'data', data: 'after' });
  });

  test('that are read again tell nobody, unless other data come', async () => {
    const container = new Container();
    const epoch = stateProvider('epoch', () => 0);
    const secondLook = stateProvider('secondLook', () => 0);
    const balance = futureProvider('balance', () => new Promise<string>((resolve) => answers.push(resolve)), {
      staleWith: epoch,
      readAgainWith: secondLook,
    });
    const told: unknown[] = [];
    container.listen(balance, ({ status, data }) => told.push([status, data]));
    await settle(0, 'before');
    // Forgets what the first load told, so that only the two second looks count. The first brings
    // equal data and sets nothing; the second goes straight to "after" with no loading state
    // between.
    told.length = 0;
    container.notifier(secondLook).state += 1;
    await settle(1, 'before');
    expect(told).toEqual([]);
    container.notifier(secondLook).state += 1;
    await settle(2, 'after');
    expect(told).toEqual([['data', 'after']]);
  });

  test('start empty with a new session, also for an answer under way', async () => {
    const { container, startSession } = withSession();
    const secret = futureProvider('secret', () => new Promise<string>((resolve) => answers.push(resolve)));
    container.listen(secret, () => {});
    await settle(0, "the first player's");
    container.invalidate(secret);
    expect(container.read(secret)).toEqual({ status: 'loading', data: "the first player's" });
    // Emptying the cell drops the former value and its map of requests, so the answer at index 1
    // no longer counts. The new build's own request stays open, hence loading without data.
    startSession();
    await settle(1, "the first player's, late");
    expect(container.read(secret)).toEqual({ status: 'loading' });
  });

  test('a late answer after the release changes nothing', async () => {
    const container = new Container();
    const users = usersProvider({ id: 'a' });
    const notifier = container.notifier(users);
    // Nobody listens, so the cell is released within this time. The answer at index 0 then reaches
    // a dead cell, and the read below builds a new one that is still loading.
    vi.advanceTimersByTime(3000);
    notifier.reload();
    await settle(0, 'late');
    expect(container.read(users)).toEqual({ status: 'loading' });
  });
});

function withSession() {
  // Kept alive, as the count would otherwise fall back to 0 once nobody had watched it for a
  // second.
  const session = stateProvider('session', () => 0, { keepAlive: true, belongsTo: 'phone' });
  const container = new Container([], { session });
  return {
    container,
    startSession: () => {
      container.notifier(session).state += 1;
    },
  };
}

describe('a new session', () => {
  class Orders extends Notifier<string> {
    build(): string {
      // Run when the session ends, it finds "none" and not "pizza": the former player's state is
      // already gone when the disposers are called.
      this.ref.onDispose(() => stopped.push(this.state));
      return 'none';
    }
    order(name: string): () => boolean {
      this.state = name;
      return this.begin();
    }
  }
  const stopped: string[] = [];
  const ordersProvider = notifierProvider('orders', Orders, { keepAlive: true });

  test('ends at once what the former player began, whether or not anybody watches', () => {
    const { container, startSession } = withSession();
    // No listener is attached here; keepAlive alone holds the order until the session ends.
    const isCurrent = container.notifier(ordersProvider).order('pizza');
    expect(isCurrent()).toBe(true);
    startSession();
    expect([isCurrent(), stopped]).toEqual([false, ['none']]);
    expect(container.read(ordersProvider)).toBe('none');
  });

  test('leaves alone what is the phone’s, and tells it of what it watches', () => {
    const { container, startSession } = withSession();
    const volume = stateProvider('volume', () => 1, { keepAlive: true, belongsTo: 'phone' });
    // The banner belongs to the phone but watches an order that does not, so it is built again
    // with the emptied order and the untouched volume of 7.
    const banner = provider('banner', (ref) => `${ref.watch(ordersProvider)} at ${ref.watch(volume)}`, {
      belongsTo: 'phone',
    });
    const listener = vi.fn();
    container.notifier(volume).state = 7;
    container.notifier(ordersProvider).order('pizza');
    container.listen(banner, listener);
    startSession();
    expect(listener).toHaveBeenCalledExactlyOnceWith('none at 7', 'pizza at 7');
  });

  test('is told of although the computed value is undefined now', () => {
    const { container, startSession } = withSession();
    const name = stateProvider<string | undefined>('name', () => undefined);
    const greeting = provider('greeting', (ref) => ref.watch(name));
    const listener = vi.fn();
    container.notifier(name).state = 'Asha';
    container.listen(greeting, listener);
    // Emptying leaves undefined as the value, and the new build gives undefined too. The listener
    // hears of it because the cell notes separately whether it has a value.
    startSession();
    expect(listener).toHaveBeenCalledExactlyOnceWith(undefined, 'Asha');
  });
});

test('a notifier that is read after its release does not take its successor along', () => {
  const container = new Container();
  const former = container.notifier(roundProvider({ seed: 1 }));
  vi.advanceTimersByTime(3000);
  const member = roundProvider({ seed: 1 });
  container.listen(member, () => {});
  container.notifier(member).set(5);
  // The former notifier still answers with its own 0 points, not the 5 of its successor, and this
  // read must not start a release that reaches the new cell.
  expect(former.state.points).toBe(0);
  vi.advanceTimersByTime(3000);
  expect(container.read(member).points).toBe(5);
});

test('a stream gives its latest item and stops with its last watcher', () => {
  const container = new Container();
  const stop = vi.fn();
  // Does nothing until the provider subscribes and puts its own callback here.
  let emit = (_: number) => {};
  const ticks = streamProvider<number>('ticks', () => (next) => {
    emit = next;
    return stop;
  });
  const leave = container.listen(ticks, () => {});
  expect(container.read(ticks).status).toBe('loading');
  emit(4);
  expect(container.read(ticks)).toEqual({ status: 'data', data: 4 });
  // The stop function is among the cell's disposers, so it runs at the release, a second after the
  // last listener has gone.
  leave();
  vi.advanceTimersByTime(3000);
  expect(stop).toHaveBeenCalledOnce();
});

test('providers that need each other fail with the names of the ring', () => {
  // b may be named before it is declared because the function runs only at the read. The written
  // return types spare TypeScript from inferring each type from the other.
  const a = provider('a', (ref): number => ref.watch(b));
  const b = provider('b', (ref): number => ref.watch(a));
  expect(() => new Container().read(a)).toThrow('a → b → a');
});

test('a failed build is met by every reader, and mended by a change below', () => {
  const container = new Container();
  const isBroken = stateProvider('isBroken', () => true);
  const fragile = provider('fragile', (ref) => {
    if (ref.watch(isBroken)) throw new Error('broken');
    return 'well';
  });
  // A source is noted before it is read, so the failed read still ties this cell to fragile, and
  // it is built again once isBroken turns false.
  const above = provider('above', (ref) => ref.watch(fragile, (state) => `${state} again`));
  expect(() => container.read(above)).toThrow('broken');
  container.notifier(isBroken).state = false;
  expect(container.read(above)).toBe('well again');
});

test('a value given from outside can still be set', () => {
  const tab = stateProvider('tab', () => 1);
  // The override replaces only the first value; the state holder is made as usual, so setting 3
  // works.
  const container = new Container([override(tab, 2)]);
  expect(container.read(tab)).toBe(2);
  container.notifier(tab).state = 3;
  expect(container.read(tab)).toBe(3);
});

test('what is watched after the release is not held', async () => {
  const container = new Container();
  const dispose = vi.fn();
  const source = provider('source', (ref) => ref.onDispose(dispose));
  const slow = futureProvider('slow', async (ref) => {
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    // Runs after 10 s, when the unwatched cell is long released, so it only reads the source. Tied
    // to a dead cell, the source would stay watched and not be disposed of.
    ref.watch(source);
  });
  container.read(slow);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(dispose).toHaveBeenCalledOnce();
});
