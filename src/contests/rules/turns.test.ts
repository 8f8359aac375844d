/*
 * Checks when the server is next to be asked about a turn, and what the clock alone may add to a
 * contest whose start has passed. Moments are given in seconds from the sample contest's start,
 * and `after` turns them into epoch milliseconds.
 */
import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { epochOf } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { prizePool } from './prizes.ts';
import { lastTimeToAsk, sinceStart } from './turns.ts';

const SECOND_MS = 1000;
const start = epochOf(sampleContest().startsAt!);
const after = (seconds: number) => start + seconds * SECOND_MS;

test('each start is asked about in time, though another contest is late', () => {
  const turns = [start, after(-15 * 60)];
  const times = Array.from({ length: 61 }, (_, second) => lastTimeToAsk(turns, after(second)));
  const seconds = [...new Set(times)].map((time) => (time - start) / SECOND_MS);
  // The first asking is at 2 s, the later ones at 2 + 3 × (2ⁿ − 1), so 5, 11, 23 and 47; the next,
  // 95, lies past the 60 s sampled. The turn 15 minutes earlier gives −133 throughout, which the
  // filter drops.
  expect(seconds.filter((second) => second >= 0)).toEqual([2, 5, 11, 23, 47]);
  expect(lastTimeToAsk([start], after(1))).toBe(Number.NEGATIVE_INFINITY);
});

test.each<[string, Partial<Contest>, now: number, askedAt: number | undefined, state: Contest['state']]>([
  ['not yet', {}, -1, -60, 'open'],
  ['since its start', {}, 0, -60, 'live'],
  ['when it was full', { state: 'full' }, 0, -60, 'live'],
  ['though the server was asked before it could say so', {}, 3, 1, 'live'],
  ['unless the server has said since then that it is late', {}, 20, 5, 'open'],
  ['unless the player is in it, whose standing is not known', { entry: sampleEntry() }, 0, -60, 'open'],
  ['unless it was cancelled', { state: 'cancelled' }, 0, -60, 'cancelled'],
])('a listed contest is shown as running %s', (_, changes, now, askedAt, state) => {
  const listed = sampleContest(changes);
  const told = sinceStart(listed, after(now), askedAt && after(askedAt));
  // Where the clock adds nothing, `told` is undefined, and spreading that leaves the listed state
  // as it was.
  expect(sampleContest({ ...changes, ...told }).state).toBe(state);
});

test('a contest that is paused while it runs promises what will be paid', () => {
  const paused = sampleContest({ state: 'paused' });
  const poolAt = (now: number) => prizePool(sampleContest({ ...paused, ...sinceStart(paused, now) }));
  expect([after(-1), after(0)].map(poolAt)).toEqual([
    prizePool(sampleContest({ state: 'open' })),
    prizePool(sampleContest({ state: 'live' })),
  ]);
});
