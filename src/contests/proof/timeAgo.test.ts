import { expect, test } from 'vitest';
import { timeAgo } from './timeAgo.ts';

const DAY = 86_400;

test.each([
  [-60, undefined],
  [59, undefined],
  [60, [1, 'minute']],
  [3599, [59, 'minute']],
  [7200, [2, 'hour']],
  [DAY, [1, 'day']],
  [30 * DAY, [30, 'day']],
  [31 * DAY, [1, 'month']],
  [365 * DAY, [12, 'month']],
  [366 * DAY, [1, 'year']],
  [731 * DAY, [2, 'year']],
])('%d seconds ago', (seconds, text) => {
  expect(timeAgo(0, seconds * 1000)).toEqual(text);
});
