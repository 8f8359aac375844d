/*
 * Checks what the bar of a contest measures in each phase: places taken, players needed, time to
 * the start, or nothing.
 */
import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { progressOf } from './progress.ts';

const entry = sampleEntry();
const MINUTE = 60_000;

test('how far a contest has come', () => {
  const startsAt = sampleContest().startsAt!.epochMilliseconds;
  const bar = (changes: Partial<Contest>) => progressOf(sampleContest(changes), startsAt - 15 * MINUTE);
  expect(bar({ joined: 30 })).toMatchObject({ value: 0.3, colour: 'lavender' });
  expect(bar({ joined: 80 })).toMatchObject({ value: 0.8, colour: 'red' });
  // Who has joined waits for the least number of players: 15 of 20.
  expect(bar({ joined: 15, entry })).toMatchObject({ value: 0.75 });
  // The last hour fills the bar, and 45 of its 60 minutes are gone.
  expect(bar({ entry, secondsToStart: 900 })).toMatchObject({ value: 0.75 });
  expect(bar({ state: 'review' })).toMatchObject({ value: undefined });
  expect(bar({ state: 'live' })).toBeUndefined();
  // The divisor is at least 1, so no places give a full bar and not NaN or Infinity.
  expect(bar({ maxPlayers: 0 })?.value).toBe(1);
});
