/*
 * Pins how `time` reads text into a moment and prints it back, when two times count as equal, and
 * how the time of a score is written.
 */
import { expect, test } from 'vitest';
import { equals } from '../../value/value.ts';
import { UpdateScoreOpts } from '../inputs.ts';
import { time } from './time.ts';

// A minus offset is added to reach UTC: 10:00 at -00:30 is 10:30. Six digits are printed when
// microseconds are left over, so `.5` gives `.500`.
test.each([
  ['2026-01-01T10:00:00Z', '2026-01-01T10:00:00.000Z'],
  ['2026-01-01 10:00:00.5+05:30', '2026-01-01T04:30:00.500Z'],
  ['20260101T100000.123456-0030', '2026-01-01T10:30:00.123456Z'],
  ['2026-01-01T10:00', '2026-01-01T10:00:00.000'],
  ['0001-01-01T00:00:00Z', '0001-01-01T00:00:00.000Z'],
])('the time %s is written %s', (given, written) => expect(time.write(time.read(given))).toBe(written));

test('one moment with and without a zone is two values', () => {
  // The next check needs a device zone of +05:30, where 10:00 is 04:30 in UTC.
  const [zoned, local] = ['2026-01-01T04:30:00Z', '2026-01-01T10:00:00'].map(time.read);
  expect(zoned!.epochNanoseconds).toBe(local!.epochNanoseconds);
  expect(equals(zoned, local)).toBe(false);
});

test('a score is sent in universal time, with its microseconds', () => {
  const updatedAt = Temporal.ZonedDateTime.from('2026-01-01T10:00:00.123456+05:30[Asia/Kolkata]');
  const opts = UpdateScoreOpts({ tournamentID: '7', increment: -3, round: 2, updatedAt });
  expect(UpdateScoreOpts.write(opts)).toEqual({
    tournamentID: '7',
    increment: -3,
    updatedAt: '2026-01-01T04:30:00.123456Z',
    round: 2,
  });
});
