/*
 * Checks the wording of a start in its three forms, and when a countdown replaces it.
 */
import { expect, test } from 'vitest';
import { english } from '../../services/language/localization.ts';
import { startsWithinAnHour, startText } from './startText.ts';

const MINUTE = 60_000;

test('a start is said by the calendar', () => {
  // The instants are fixed, but `daysBetween` takes its dates from the local time zone, so these
  // days fit a machine on +05:30.
  const at = (text: string) => Date.parse(`${text}+05:30`);
  const start = at('2026-02-01T20:30');
  const said = (now: string) =>
    (['card', 'tile', 'line'] as const).map((place) => startText(start, at(now), place, english));
  expect(said('2026-02-01T00:01')).toEqual(['08:30 PM', 'Today, at 08:30 PM', '08:30 PM']);
  // Less than 21 hours ahead, yet past midnight, hence tomorrow.
  expect(said('2026-01-31T23:59')).toEqual(['Tomorrow\n08:30 PM', 'Tomorrow, at 08:30 PM', 'Sun 08:30 PM']);
  expect(said('2026-01-01T20:30')).toEqual(['01 Feb 08:30 PM', '01 Feb, 08:30 PM', '01/02, 08:30 PM']);
  expect([59, 60, 61].map((minutes) => startsWithinAnHour(start, start - minutes * MINUTE))).toEqual([
    true,
    false,
    false,
  ]);
});
