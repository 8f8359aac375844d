/*
 * Puts a viewer into a list of five and checks which place `playerToOvertake` returns, or -1 when
 * there is nobody to name.
 */
import { expect, test } from 'vitest';
import { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { playerToOvertake } from './playerToOvertake.ts';

test('the next player to overtake is the nearest who stands to win more', () => {
  const withPoints = (battlePoints: number) =>
    [20, 15, 10, 10, 10].map(fromRupees).map((estCashReward, index) =>
      CachedLeaderboardEntry({
        userID: `${index}`,
        username: '',
        userTag: '',
        rank: index + 1,
        battlePoints,
        estCashReward,
      }),
    );
  // What the viewer stands to win is read from `entry`, not from their row in the list.
  const found = (changes: Partial<Contest>, ownIndex: number, points = 12) =>
    playerToOvertake(sampleContest({ state: 'live', ...changes }), withPoints(points), ownIndex);
  const entry = sampleEntry({ estCashReward: fromRupees(10) });
  // Places 3 and 2 win 10 like the viewer and are passed over; place 1 wins 15.
  expect(found({ entry }, 4)).toBe(1);
  // Same list, but nobody above has a point.
  expect(found({ entry }, 4, 0)).toBe(-1);
  expect(found({ entry }, 0)).toBe(-1);
  expect(found({ entry }, -1)).toBe(-1);
  expect(found({ entry, state: 'review' }, 4)).toBe(-1);
  expect(found({}, 4)).toBe(-1);
});
