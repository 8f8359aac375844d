/*
 * Checks where a tournament stands at given moments, across phase ends, a pause and a missing
 * start. `after` turns seconds since the start into server time, and `seenAt` puts the place and
 * the time left into one short string, measured on the tournament's own clock.
 */
import { expect, test } from 'vitest';
import { nextTurnOf, tournamentTime, whereIs } from './whereIs.ts';

const START = Temporal.ZonedDateTime.from('2026-03-10T06:30:00Z[UTC]');
const after = (seconds: number) => START.epochMilliseconds + seconds * 1000;
const lengths = (reveal: number, play: number, scores: number) => ({
  gameRevealTimeInSeconds: reveal,
  playTimeInSeconds: play,
  leaderboardTimeInSeconds: scores,
});
/**
 * The rounds last 120 s and 80 s, so the second begins at 120 and all is over at 200.
 */
const running = {
  startsAt: START,
  pausedAt: null,
  offset: 0,
  config: { rounds: [lengths(30, 60, 30), lengths(20, 40, 20)] },
};

/** As round, phase and the seconds that are left of it. */
function seenAt(seconds: number, tournament: Parameters<typeof whereIs>[0] = running) {
  const place = whereIs(tournament, after(seconds));
  // Only a phase of a round has an end; waiting and over are named alone.
  if (!('endsAt' in place)) return place.phase;
  const left = (place.endsAt - tournamentTime(tournament, after(seconds))) / 1000;
  return `${place.round} ${place.phase} ${left.toFixed(1)}`;
}

// A phase ends just before its last moment, so 30 is already play. Before the start the first
// reveal is given, with the wait added to its length: 30 + 5.5.
test.each([
  [-5.5, '1 reveal 35.5'],
  [10.7, '1 reveal 19.3'],
  [30, '1 play 60.0'],
  [119.9, '1 scores 0.1'],
  [120, '2 reveal 20.0'],
  [199, '2 scores 1.0'],
  [200, 'over'],
])('%d s after its start a tournament stands at "%s"', (seconds, place) =>
  expect(seenAt(seconds)).toBe(place),
);

test('a pause takes nothing of the time that is left', () => {
  // The pause falls 78 s in, 12 s before play ends at 90. The clock then stands still, so 100 s
  // still shows 12.
  const paused = { ...running, pausedAt: START.add({ seconds: 78 }) };
  expect(seenAt(78)).toBe('1 play 12.0');
  expect(seenAt(100, paused)).toBe('1 play 12.0');
  expect(nextTurnOf(paused, after(100))).toBeUndefined();
  // After a pause of 60 s the offset takes it off again: 138 - 60 is 78. The next turn is in
  // server time, so the offset is added back: 90 + 60 is 150.
  const resumed = { ...running, offset: 60_000 };
  expect(seenAt(138, resumed)).toBe('1 play 12.0');
  expect(nextTurnOf(resumed, after(138))).toBe(after(150));
});

test('without a start it waits', () => {
  expect(whereIs({ ...running, startsAt: null }, after(0))).toEqual({ phase: 'waiting' });
});
