/*
 * Checks with fake timers that followPause notices the end of a pause for which the server gave no
 * end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isBackToLiveProvider, pauseProvider } from '../../contests/data/pause.ts';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { followPause } from './followPause.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  // Real timers come back after each test through the returned function.
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('the end of a pause that was announced without one is noticed, too', async () => {
  const { container, sandbox, watch } = await openContests();
  await sandbox.control('pauseFeature', { feature: 'rmg', message: 'Closed' });
  const pause = watch(pauseProvider);
  const stop = followPause(container);
  await pass(1000);
  expect(pause.value()).toBe('under');
  await sandbox.control('resumeFeature', { feature: 'rmg' });
  // Without a known end, the next question comes after 60 seconds plus up to 10 random ones, so 72
  // seconds cover the longest wait.
  await pass(72_000);
  expect([pause.value(), container.read(isBackToLiveProvider)]).toEqual([undefined, true]);
  stop();
});
