/*
 * Checks when `tryAgain` runs its work, with fake timers so that minutes pass at once, and a phone
 * whose network and foreground the tests switch.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TestPhone } from '../../testing/phone.ts';
import { tryAgain } from './tryAgain.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// The wait is 3000 * 2 ** (failures - 1): three failures give 3000 * 4 = 12,000 ms. Fifty would
// give far more, so the cap of five minutes holds.
test.each([
  [1, 3000],
  [2, 6000],
  [3, 12_000],
  [50, 300_000],
])('after %i failures it is tried again in %i ms', (failures, waitMs) => {
  const work = vi.fn();
  tryAgain(new TestPhone().container, failures, work);
  vi.advanceTimersByTime(waitMs - 1);
  expect(work).not.toHaveBeenCalled();
  // Goes well past the wait, to show that the work is not repeated.
  vi.advanceTimersByTime(300_001);
  expect(work).toHaveBeenCalledOnce();
});

test('nothing is tried in the background or without a network, and soon after the return', () => {
  const phone = new TestPhone();
  const work = vi.fn();
  // Five failures alone would mean 48 s, which the interruption below replaces by 3 s.
  const stop = tryAgain(phone.container, 5, work);
  phone.setForeground(false);
  phone.setNetwork(false);
  phone.setForeground(true);
  vi.advanceTimersByTime(3_600_000);
  expect(work).not.toHaveBeenCalled();
  phone.setNetwork(true);
  vi.advanceTimersByTime(3000);
  expect(work).toHaveBeenCalledOnce();

  stop();
  phone.setForeground(false);
  phone.setForeground(true);
  vi.advanceTimersByTime(3_600_000);
  expect(work).toHaveBeenCalledOnce();
});

test('nothing is tried after a stop, also when the phone still tells of its network', () => {
  let tell = (_isOnline: boolean) => {};
  const connectivity = {
    subscribe(listener: typeof tell) {
      tell = listener;
      // Leaving does nothing here, so the `tell` after the stop still reaches the listener, and
      // only the stopped flag keeps a new timer from starting.
      return () => {};
    },
  };
  const work = vi.fn();
  const stop = tryAgain(new TestPhone({ platform: { connectivity } }).container, 1, work);
  tell(false);
  stop();
  tell(true);
  vi.advanceTimersByTime(3_600_000);
  expect(work).not.toHaveBeenCalled();
});
