/*
 * Checks how podiumOf cuts prize bands into tiles: one for each paid place up to the third, and
 * the rest of a band as a group.
 */
import { expect, test } from 'vitest';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { TwistRankReward } from '../records.ts';
import { podiumOf } from './rounds.ts';

// The band 2-5 is split into 2, 3 and 4-5, since a group starts at place 4 at the earliest. Places
// without a prize get no tile.
test.each([
  [['1-1 500', '2-2 300', '3-3 200', '4-10 50'], '1 500, 2 300, 3 200, 4-10 50'],
  [['1-3 100', '4-4 20'], '1 100, 2 100, 3 100, 4 20'],
  [['1-1 60', '2-5 15'], '1 60, 2 15, 3 15, 4-5 15'],
  [['2-2 50', '6-9 10'], '2 50, 6-9 10'],
])('prizes %j stand on the podium as %s', (bands, podium) => {
  const rankRewardInfo = bands.map((band) => {
    const [minRank = 0, maxRank = 0, rupees = 0] = band.split(/[- ]/).map(Number);
    return TwistRankReward({ minRank, maxRank, amount: fromRupees(rupees) });
  });
  const tiles = podiumOf({ rankRewardInfo }).map(({ from, to, amount }) =>
    [from === to ? from : `${from}-${to}`, toRupees(amount)].join(' '),
  );
  expect(tiles.join(', ')).toBe(podium);
});
