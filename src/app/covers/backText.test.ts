/*
 * Checks how the announced return is raised to a whole hour and when the date is added.
 */
import { expect, test } from 'vitest';
import { english } from '../../services/language/localization.ts';
import { backText } from './backText.ts';

test.each([
  ['10:10', 5400, 'We expect to be back at 12:00 PM.'],
  ['14:00', 0, 'We expect to be back at 2:00 PM.'],
  ['23:30', 3600, 'We expect to be back on 11 March at 1:00 AM.'],
])('at %s, after %d seconds', (time, retryAfter, expected) => {
  // Without a zone the time is read as local, as `backText` also works in local hours.
  const now = new Date(`2026-03-10T${time}`).getTime();
  expect(english(...backText(retryAfter, now, english))).toBe(expected);
});
