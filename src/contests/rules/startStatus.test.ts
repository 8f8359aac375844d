/*
 * Checks what a contest is said to wait for: a known start decides alone, and only without one do
 * the free places count.
 */
import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { startStatus } from './startStatus.ts';

const now = Date.parse('2026-03-12T14:00:00Z');
const at = (text: string): Contest['startsAt'] => Temporal.Instant.from(text).toZonedDateTimeISO('UTC');

// An onlooker hears of free places from half of 100 on, a player at once. With none left there is
// no number to name, and it is 'looking' again.
test.each<[string, Partial<Contest>, object]>([
  ['49 of 100', { startsAt: null, joined: 49 }, { kind: 'looking' }],
  ['50 of 100', { startsAt: null, joined: 50 }, { kind: 'waiting', missing: 50 }],
  ['49, one of them himself', { startsAt: null, joined: 49, entry: sampleEntry() }, { missing: 51 }],
  ['all of them', { startsAt: null, joined: 100, entry: sampleEntry() }, { kind: 'looking' }],
  ['in 59 minutes', { startsAt: at('2026-03-12T14:59:00Z') }, { kind: 'startsIn' }],
  ['in 61 minutes', { startsAt: at('2026-03-12T15:01:00Z') }, { kind: 'startsAt' }],
])('%s', (_, changes, expected) => {
  // Only the named fields are compared, so a row can leave out `kind` or `time`.
  expect(startStatus(sampleContest(changes), now)).toMatchObject(expected);
});
