/*
 * Checks which of the offered prize ranges let a pool through, and how public and private contests
 * are told apart. `withPool` gives a contest a single reward for rank 1, so the pool is exactly
 * that amount.
 */
import { expect, test } from 'vitest';
import { CashBattleRewardSplit, CashBattleRewards } from '../../models/contestConfig.ts';
import { sampleContest } from '../../testing/sampleContest.ts';
import { fromRupees } from '../../value/paise.ts';
import { ContestFilter, contestFilters, matchesFilter, prizePoolLabel } from './contestFilter.ts';

const withPool = (rupees: number) => {
  const max = [CashBattleRewardSplit({ minRank: 1, maxRank: 1, cashReward: fromRupees(rupees) })];
  return sampleContest({ prizes: CashBattleRewards({ max, current: [] }) });
};

test.each([
  [999.5, ['< ₹1K']],
  [1000, ['< ₹1K', '₹1K - ₹5K']],
  [5000, ['₹1K - ₹5K', '₹5K - ₹10K']],
  [10_000, ['₹5K - ₹10K', '> ₹10K']],
  [1_000_000, ['> ₹10K']],
])('a prize pool of %d passes %j', (pool, expected) => {
  const ranges = contestFilters.prizePool.filter((prizePool) =>
    matchesFilter(withPool(pool), ContestFilter({ prizePool })),
  );
  expect(ranges.map(prizePoolLabel)).toEqual(expected);
});

test.each([
  ['public', true, true],
  ['public', false, false],
  ['private', true, false],
  ['private', false, true],
] as const)('"%s" and a contest that is public: %s, stays: %s', (customTournamentType, isPublic, stays) => {
  expect(matchesFilter(sampleContest({ isPublic }), ContestFilter({ customTournamentType }))).toBe(stays);
});
