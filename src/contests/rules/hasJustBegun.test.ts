import { expect, test } from 'vitest';
import { sampleContest } from '../../testing/sampleContest.ts';
import { hasJustBegun } from './hasJustBegun.ts';

const START = Date.parse('2026-01-05T12:00:00Z');
const startsAt = Temporal.Instant.fromEpochMilliseconds(START).toZonedDateTimeISO('UTC');

test.each([
  ['the page was open before the start', { openedAt: START - 9000, now: START + 3000 }, true],
  ['the page was opened after it', { openedAt: START + 1000, now: START + 3000 }, false],
  [
    'the player comes back to the open page much later',
    { openedAt: START - 9000, now: START + 900_000 },
    false,
  ],
])('%s', (_, { openedAt, now }, expected) => {
  expect(hasJustBegun(sampleContest({ startsAt }), openedAt, now)).toBe(expected);
});
