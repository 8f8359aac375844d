import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import { amountWon, firstPrize, maxPrizePool, prizeOfRank, prizePool, topMaxPrize } from './prizes.ts';

test('prizes: 500 for the first and 100 for four more', () => {
  const { prizes } = sampleContest();
  expect([maxPrizePool(prizes), topMaxPrize(prizes)].map(toRupees)).toEqual([900, 500]);
  expect([1, 5, 6, -1].map((rank) => toRupees(prizeOfRank(prizes.max, rank)))).toEqual([500, 100, 0, 0]);
  // While it fills, the full contest counts; then those who are there.
  const states = ['open', 'full', 'paused', 'live', 'done'] as const;
  const first = states.map((state) => toRupees(firstPrize(sampleContest({ state }))));
  expect(first).toEqual([500, 500, 500, 360, 360]);
  const pools = states.map((state) => toRupees(prizePool(sampleContest({ state, mode: 'userCreated' }))));
  expect(pools).toEqual([900, 900, 900, 630, 630]);
  const won = (changes: Parameters<typeof sampleEntry>[0]) =>
    toRupees(amountWon(sampleContest({ state: 'done', entry: sampleEntry(changes) })));
  // What was paid counts before the table, also when it is nothing.
  expect([won({ rank: 1 }), won({ rank: 1, cashReward: NO_MONEY }), won({ rank: -1 })]).toEqual([360, 0, 0]);
  expect(won({ rank: 1, battlePoints: 0 })).toBe(0);
});
