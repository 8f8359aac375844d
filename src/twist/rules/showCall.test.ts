/*
 * Checks the seconds that showCall counts down for a show while a practice is open, given when the
 * practice was opened and the present moment.
 */
import { expect, test } from 'vitest';
import { showCall } from './showCall.ts';

const OPENED = Date.parse('2026-03-10T06:30:00Z');
const at = (seconds: number) => OPENED + seconds * 1000;
const lengths = { gameRevealTimeInSeconds: 15, playTimeInSeconds: 30, leaderboardTimeInSeconds: 15 };
const showFrom = (seconds: number | null) => ({
  startsAt:
    seconds === null ? null : Temporal.Instant.fromEpochMilliseconds(at(seconds)).toZonedDateTimeISO('UTC'),
  pausedAt: null,
  offset: 0,
  config: { rounds: [lengths] },
});

// A show that starts at 12 counts from 3 to 0 at 15, with parts of a second rounded up: 0.1 s left
// is still 1. It lasts 60 s, so at 80 it is over.
test.each([
  ['that waits', null, 12, undefined],
  ['that begins', 12, 12, 3],
  ['that began a second ago', 12, 13, 2],
  ['whose game is about to come', 12, 14.9, 1],
  ['in its reveal', 12, 15, 0],
  ['heard of in the middle', 12, 40, 0],
  ['that is over', 12, 80, undefined],
  ['that was left for a practice', -20, 1, undefined],
  ['heard of only after the practice was open', -0.5, 0.2, 3],
])('a show %s', (_, startsAt, now, seconds) =>
  expect(showCall(showFrom(startsAt), OPENED, at(now))).toBe(seconds),
);
