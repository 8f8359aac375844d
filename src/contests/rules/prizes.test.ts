/*
 * Checks which of its two tables of prizes a contest goes by, and what a viewer gets from it.
 * `prizes.max` pays 900 in all and counts while players can join; `prizes.current` pays 630 and
 * counts afterwards.
 */
import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { amountWon, firstPrize, prizeOfRank, prizePool } from './prizes.ts';

test('prizes: 500 for the first and 100 for four more', () => {
  const { prizes } = sampleContest();
  // Rank 5 is the last of 2-5 and still paid; 6 and -1 are in no line.
  expect([1, 5, 6, -1].map((rank) => toRupees(prizeOfRank(prizes.max, rank)))).toEqual([500, 100, 0, 0]);
  // Without a booked sum the rank is looked up in `prizes.current`, so the first gets 360 and not
  // 500.
  const won = (changes: Parameters<typeof sampleEntry>[0]) =>
    toRupees(amountWon(sampleContest({ state: 'done', entry: sampleEntry(changes) })));
  // What was paid counts before the table, also when it is nothing.
  expect([won({ rank: 1 }), won({ rank: 1, cashReward: NO_MONEY }), won({ rank: -1 })]).toEqual([360, 0, 0]);
  // Rank 1 alone is not enough: below one point the table is not asked.
  expect(won({ rank: 1, battlePoints: 0 })).toBe(0);
});

// 72 of 100 have come.
test.each<[string, Partial<Contest>, pool: number, first: number]>([
  ['that fills up', { state: 'open' }, 900, 500],
  ['that is paused', { state: 'paused' }, 900, 500],
  ['that runs', { state: 'live' }, 630, 360],
  ['that runs and can still be joined', { state: 'live', admitsWhileLive: true }, 900, 500],
  ['that runs and has filled up', { state: 'live', admitsWhileLive: true, joined: 100 }, 630, 360],
  ['that waits for more while it runs', { state: 'boxLiveWaitingForPMax' }, 900, 500],
  ['that is checked', { state: 'review', admitsWhileLive: true }, 630, 360],
  ['that is over', { state: 'done' }, 630, 360],
])('the prizes of a contest %s', (_, changes, pool, first) => {
  const contest = sampleContest(changes);
  // Both go through `prizesOf`, so they change tables together.
  expect([prizePool(contest), firstPrize(contest)].map(toRupees)).toEqual([pool, first]);
});
