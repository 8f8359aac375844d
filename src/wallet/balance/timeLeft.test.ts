import { expect, test } from 'vitest';
import { timeLeft } from './timeLeft.ts';

const HOUR = 3_600_000;

test.each([
  [48, '2 days'],
  [36, '1 day'],
  [5, '5h 0m'],
  [0, '0s'],
  [-1, undefined],
])('%d hours before the end', (hours, text) => {
  const left = timeLeft(hours * HOUR, 0);
  expect(left && left.count + left.word).toBe(text);
});
