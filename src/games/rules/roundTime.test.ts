/*
 * Checks what the clock shows and sounds at the edges where it changes, with plain numbers and no
 * real timer.
 */
import { expect, test } from 'vitest';
import { clockSound, clockText, isUrgent, nextLookIn } from './roundTime.ts';

// Whole seconds are compared: 10 of 30 is above 0.33, while 9.99 counts as 9 of 30, which is 0.3.
test.each([
  [30, 10, false],
  [30, 9.99, true],
  [60, 20, false],
  [60, 19.99, true],
  [30, 0, true],
])('of %i s, at %d s left, a clock is red: %s', (total, left, isRed) =>
  expect(isUrgent(left * 1000, total * 1000)).toBe(isRed),
);

test.each([
  [12.9, '12'],
  [3.2, '3'],
  [2.96, '3.0'],
  [2.94, '2.9'],
  [-1, '0.0'],
])('%d s left reads %s', (left, text) => expect(clockText(left * 1000)).toBe(text));

test('no second is left out, whether a timer comes just in time or a little late', () => {
  const shown = new Set<string>();
  let lateMs = 0;
  // At 8000 the next look is due after 1 ms, as the text changes just below the full second. Every
  // other look comes 0.1 ms late.
  for (let left = 8000; left >= 3000; left -= nextLookIn(left) + lateMs) {
    shown.add(clockText(left));
    lateMs = 0.1 - lateMs;
  }
  expect([...shown]).toEqual(['8', '7', '6', '5', '4', '3']);
});

test('however often one looks, there are three warnings and one end', () => {
  const sounds: unknown[] = [];
  for (let left = 5000; left > -500; left -= 16) sounds.push(clockSound(left + 16, left));
  expect(sounds.filter(Boolean)).toEqual(['timeWarn', 'timeWarn', 'timeWarn', 'timeUp']);
});
