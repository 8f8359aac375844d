/*
 * Checks the forms of a time left, and how milliseconds become whole seconds.
 */
import { expect, test } from 'vitest';
import { countdownText, secondsLeft } from './countdown.ts';

const DAY = 86_400;
const UNITS = 'd,h,m,s';

// In the first row "seconds" has no days, so 24 + 3 gives 27h, while "joined" leaves out the empty
// minutes.
test.each([
  [DAY + 3 * 3600, '1d', '27h 0m 0s', '1d 3h 0s'],
  [3 * 3600 + 300, '3h 5m', '3h 5m 0s', '3h 5m 0s'],
  [60, '1m 0s', '1m 0s', '1m 0s'],
  [9, '9s', '0m 9s', '9s'],
  [0, '0s', '0m 0s', '0s'],
])('%d seconds', (seconds, usual, always, joined) => {
  expect([
    countdownText(seconds, UNITS),
    countdownText(seconds, UNITS, 'seconds'),
    countdownText(seconds, UNITS, 'joined'),
  ]).toEqual([usual, always, joined]);
});

test('as a clock it always has hours, minutes and seconds', () => {
  // 8985 is 2 × 3600 + 29 × 60 + 45. Hours may pass 99.
  expect([8985, 0, 100 * 3600].map((seconds) => countdownText(seconds, UNITS, 'clock'))).toEqual([
    '02:29:45',
    '00:00:00',
    '100:00:00',
  ]);
});

test('a second that has begun counts as a whole one, and the past as none', () => {
  // 59.2 seconds round up to 60.
  expect([59_200, 1, 0, -5000].map((left) => secondsLeft(left, 0))).toEqual([60, 1, 0, 0]);
});
