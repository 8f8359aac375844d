/*
 * Checks the host's share in rupees for several numbers of players, with the odd paisa and an
 * empty tournament among them.
 */
import { expect, test } from 'vitest';
import { sampleContest, sampleFee } from '../../testing/sampleContest.ts';
import { toRupees } from '../../value/paise.ts';
import { hostShare } from './hostEarnings.ts';

// The rows fit half of fee × players × cut, rounded down: 7 × 3 × 0.17 is 3.57, half of that is
// 1.785, and 1.78 is expected.
test.each([
  [30, 100, 0.2, 1, 3],
  [30, 100, 0.2, 7, 21],
  [30, 100, 0.2, 100, 300],
  // The odd paisa is the house's.
  [7, 10, 0.17, 3, 1.78],
  [30, 100, 0.2, 0, 0],
])('₹%d, %d places, cut %d: %d players bring ₹%d', (fee, maxPlayers, cut, players, rupees) => {
  expect(toRupees(hostShare(sampleContest({ fee: sampleFee(fee), maxPlayers, cut }), players))).toBe(rupees);
});
