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

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

class Round extends Notifier<{ points: number }, { seed: number; difficulty?: number }> {
  build() {
    return { points: 0 };
  }
  set(points: number) {
    this.state = { points };
  }
}
const roundProvider = notifierFamily('roundProvider', Round);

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
  leave();
  vi.advanceTimersByTime(300);
  const leaveNext = container.listen(timer, () => {});
  vi.advanceTimersByTime(5000);
  expect(dispose).not.toHaveBeenCalled();
  leaveNext();
  vi.advanceTimersByTime(3000);
  expect(dispose).toHaveBeenCalledOnce();
  tick.mockClear();
  vi.advanceTimersByTime(1000);
  expect(tick).not.toHaveBeenCalled();
});

describe('asynchronous notifiers', () => {
  const answers: ((value: string) => void)[] = [];
  class Users extends AsyncNotifier<string, { id: string }> {
    build = () => this.ask();
    reload = () => this.load(() => this.ask());
    private ask = () => new Promise<string>((resolve) => answers.push(resolve));
  }
  const usersProvider = asyncNotifierFamily('usersProvider', Users);
  const settle = async (index: number, text: string) => {
    answers[index]?.(text);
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
    await settle(2, 'newest');
    await settle(1, 'late');
    expect(read()).toEqual({ status: 'data', data: 'newest' });
  });

  test('start empty when their owner changes, also for an answer under way', async () => {
    const container = new Container();
    const owner = stateProvider('owner', () => 1);
    const secret = futureProvider('secret', () => new Promise<string>((resolve) => answers.push(resolve)), {
      resetWith: owner,
    });
    container.listen(secret, () => {});
    await settle(0, "the first owner's");
    container.invalidate(secret);
    expect(container.read(secret)).toEqual({ status: 'loading', data: "the first owner's" });
    container.notifier(owner).state = 2;
    await settle(1, "the first owner's, late");
    expect(container.read(secret)).toEqual({ status: 'loading' });
  });

  test('what a former owner began is not current any more, whether or not somebody watches', () => {
    class Orders extends Notifier<string> {
      build = () => '';
      order = () => this.begin();
    }
    const container = new Container();
    const owner = stateProvider('owner', () => 1);
    const orders = notifierProvider('orders', Orders, { keepAlive: true, resetWith: owner });
    const isCurrent = container.notifier(orders).order();
    expect(isCurrent()).toBe(true);
    container.notifier(owner).state = 2;
    expect(isCurrent()).toBe(false);
  });

  test('a late answer after the release changes nothing', async () => {
    const container = new Container();
    const users = usersProvider({ id: 'a' });
    const notifier = container.notifier(users);
    vi.advanceTimersByTime(3000);
    notifier.reload();
    await settle(0, 'late');
    expect(container.read(users)).toEqual({ status: 'loading' });
  });
});

test('a stream gives its latest item and stops with its last watcher', () => {
  const container = new Container();
  const stop = vi.fn();
  let emit = (_: number) => {};
  const ticks = streamProvider<number>('ticks', () => (next) => {
    emit = next;
    return stop;
  });
  const leave = container.listen(ticks, () => {});
  expect(container.read(ticks).status).toBe('loading');
  emit(4);
  expect(container.read(ticks)).toEqual({ status: 'data', data: 4 });
  leave();
  vi.advanceTimersByTime(3000);
  expect(stop).toHaveBeenCalledOnce();
});

test('providers that need each other fail with the names of the ring', () => {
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
  const above = provider('above', (ref) => ref.watch(fragile, (state) => `${state} again`));
  expect(() => container.read(above)).toThrow('broken');
  container.notifier(isBroken).state = false;
  expect(container.read(above)).toBe('well again');
});

test('a value given from outside can still be set', () => {
  const tab = stateProvider('tab', () => 1);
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
    ref.watch(source);
  });
  container.read(slow);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(dispose).toHaveBeenCalledOnce();
});
