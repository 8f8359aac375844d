/*
 * Checks `formatDate` with one moment given as an Instant and one as epoch milliseconds. The
 * expected texts hold only where local time is five and a half hours ahead of UTC.
 */
import { expect, test } from 'vitest';
import { english } from '../../services/language/localization.ts';
import { formatDate } from './formatDate.ts';

const evening = Temporal.Instant.from('2026-03-09T15:04:05Z');
/**
 * At +05:30 this is exactly 00:00 on 10 March, so it covers the change of day and "12" for hour 0.
 */
const midnight = Temporal.Instant.from('2026-03-09T18:30:00Z').epochMilliseconds;

test.each([
  ['dd MMM yyyy | hh:mm a', '09 Mar 2026 | 08:34 PM', '10 Mar 2026 | 12:00 AM'],
  ['EE h:mm a', 'Mon 8:34 PM', 'Tue 12:00 AM'],
  ['dd/MM/yyyy HH:mm:ss', '09/03/2026 20:34:05', '10/03/2026 00:00:00'],
  ['dd-MM-yy', '09-03-26', '10-03-26'],
])('%s', (pattern, first, second) => {
  expect([formatDate(evening, pattern, english), formatDate(midnight, pattern, english)]).toEqual([
    first,
    second,
  ]);
});
