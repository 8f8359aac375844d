import { beforeEach, expect, test, vi } from 'vitest';
import { Container, override } from '../container/container.ts';
import { type Platform, platformProvider } from '../platform/platform.ts';
import { readServerNow, serverNowProvider } from './clock.ts';

const MINUTE = 60_000;

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

function clockAskedFrom(ask: () => Promise<number>) {
  const timeSource = { ask, onSet: () => () => {} };
  const container = new Container([override(platformProvider, { timeSource } as unknown as Platform)]);
  container.listen(serverNowProvider, () => {});
  const errors = () =>
    [container.read(serverNowProvider), readServerNow(container)].map((now) => now - Date.now());
  return errors;
}

test('a phone five minutes fast shows the right time from the first tick after the answer', async () => {
  const error = clockAskedFrom(async () => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    const time = Date.now() - 5 * MINUTE;
    await new Promise((resolve) => setTimeout(resolve, 100));
    return time;
  });
  expect(error()).toEqual([0, 0]);
  await vi.advanceTimersByTimeAsync(300);
  expect(error()).toEqual([-5 * MINUTE, -5 * MINUTE]);
});

test("without a time server the phone's own time counts", async () => {
  const error = clockAskedFrom(() => Promise.reject(new Error('unreachable')));
  await vi.advanceTimersByTimeAsync(1000);
  expect(error()).toEqual([0, 0]);
});
