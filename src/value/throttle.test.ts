import { expect, test, vi } from 'vitest';
import { throttle } from './throttle.ts';

test('of many items in a row the first and the last of each span come through', () => {
  vi.useFakeTimers();
  const heard: number[] = [];
  const { give, stop } = throttle(500, (item: number) => heard.push(item));
  for (let item = 0; item < 12; item++) {
    give(item);
    vi.advanceTimersByTime(100);
  }
  expect(heard).toEqual([0, 4, 9]);
  vi.advanceTimersByTime(2000);
  expect(heard).toEqual([0, 4, 9, 11]);
  give(12);
  give(13);
  stop();
  vi.advanceTimersByTime(2000);
  expect(heard).toEqual([0, 4, 9, 11, 12]);
  vi.useRealTimers();
});
