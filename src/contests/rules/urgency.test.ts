/*
 * Checks the values on both sides of each change of colour, and that a time already a minute past
 * its end stays red.
 */
import { expect, test } from 'vitest';
import { countdownUrgency, timeLeftUrgency } from './urgency.ts';

const MINUTE = 60_000;

test('colours warm up', () => {
  expect([59 * 60, 960, 959, 60, 59].map(countdownUrgency)).toEqual([
    'green',
    'green',
    'amber',
    'amber',
    'red',
  ]);
  expect([31, 30, 29, 15, 14, -1].map((minutes) => timeLeftUrgency(minutes * MINUTE))).toEqual([
    'green',
    'green',
    'amber',
    'amber',
    'red',
    'red',
  ]);
});
