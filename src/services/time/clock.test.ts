/*
 * Checks how the server clock corrects the phone's date, with a scripted time source and faked
 * timers. The helper builds a container whose platform has only a time source, foreground events
 * and network events, which the tests fire by hand. Results are read as the server clock minus the
 * phone's date, so zero means that both agree.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { createListeners } from '../../value/listeners.ts';
import { clockOffsetProvider, readServerNow, serverNowProvider } from './clock.ts';

const MINUTE = 60_000;

// Vitest runs the returned function after each test, which puts the real timers back.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

function clockAskedFrom(ask: () => Promise<number>) {
  const timeSource = { cutToMs: 1, ask, onSet: () => () => {} };
  const life = createListeners<[isInForeground: boolean]>();
  const network = createListeners<[isOnline: boolean]>();
  const appLife = { onForegroundChange: life.subscribe };
  const connectivity = { subscribe: network.subscribe };
  const container = new Container([
    override(platformProvider, { timeSource, appLife, connectivity } as unknown as Platform),
  ]);
  container.listen(serverNowProvider, () => {});
  // The first number comes from the ticking provider, which may lag by a tick; the second is
  // computed at the moment of the call.
  const errors = () =>
    [container.read(serverNowProvider), readServerNow(container)].map((now) => now - Date.now());
  return Object.assign(errors, { container, comeToFront: life.notify, setNetwork: network.notify });
}

test('a phone five minutes fast shows the right time from the first tick after the answer', async () => {
  const error = clockAskedFrom(async () => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    const time = Date.now() - 5 * MINUTE;
    await new Promise((resolve) => setTimeout(resolve, 100));
    return time;
  });
  expect(error()).toEqual([0, 0]);
  // The answer comes after 200 ms, and the ticking value takes in the new offset only with a later
  // tick, at 300 ms.
  await vi.advanceTimersByTimeAsync(300);
  expect(error()).toEqual([-5 * MINUTE, -5 * MINUTE]);
});

test("without a time server the phone's own time counts", async () => {
  const error = clockAskedFrom(() => Promise.reject(new Error('unreachable')));
  await vi.advanceTimersByTimeAsync(1000);
  expect(error()).toEqual([0, 0]);
});

test('a phone that starts without a network learns the right time with it', async () => {
  let isOnline = false;
  const error = clockAskedFrom(async () => {
    if (!isOnline) throw new Error('unreachable');
    return Date.now() - 5 * MINUTE;
  });
  error.setNetwork(false);
  await vi.advanceTimersByTimeAsync(1000);
  expect(error()).toEqual([0, 0]);
  isOnline = true;
  error.setNetwork(true);
  await vi.advanceTimersByTimeAsync(300);
  expect(error()).toEqual([-5 * MINUTE, -5 * MINUTE]);
});

test('a new date on the phone moves nothing, but tells how long the phone has slept', async () => {
  const { container, comeToFront } = clockAskedFrom(() => Promise.reject(new Error('unreachable')));
  const start = readServerNow(container);
  const passed = () => readServerNow(container) - start;
  vi.setSystemTime(Date.now() + 60 * MINUTE);
  expect(passed()).toBe(0);
  // Going to the back records the date offset with the false hour already in it, so coming back
  // adds only the five minutes that follow.
  comeToFront(false);
  vi.setSystemTime(Date.now() + 5 * MINUTE);
  comeToFront(true);
  expect(passed()).toBe(5 * MINUTE);
});

test('one answer that a busy phone notices late does not put an exact clock back', async () => {
  // An answer noticed 80 ms late also allows offsets up to 80 ms too low; taking their middle
  // would put the clock about 40 ms back.
  let lateByMs = 80;
  const error = clockAskedFrom(async () => {
    const time = Date.now();
    await new Promise((resolve) => setTimeout(resolve, lateByMs));
    lateByMs = 4;
    return time;
  });
  // While somebody needs the clock exact, a wide first range leads to another question, and an
  // offset that is still possible stays.
  error.container.notifier(clockOffsetProvider).keepExact();
  await vi.advanceTimersByTimeAsync(1000);
  expect(Math.abs(error()[1]!)).toBeLessThan(5);
});
