/*
 * Reads one sparse answer to check which gaps `GlobalStatsForApp` fills with zeros and which it
 * refuses.
 */
import { expect, test } from 'vitest';
import { GlobalStatsForApp } from './globalStats.ts';

test('figures that the server leaves out are zero, and only these', () => {
  const sent = {
    winning: {},
    credit: {},
    order: { aggregate: { lifetime: 3 } },
    bonus: {},
    deposit: { aggregateAmountByUser: { currentDay: { totalAmount: 5, totalUser: 2 } } },
    dailyRewardsClaimedTodayUserCount: 1,
  };
  const { order, deposit } = GlobalStatsForApp.read(sent);
  expect(order).toMatchObject({
    aggregate: { currentDay: 0, lifetime: 3 },
    aggregateByProduct: { lifetime: [] },
  });
  expect(deposit.aggregateAmountByUser.currentWeek).toMatchObject({ totalAmount: 0, totalUser: 0 });
  // The sections have no default: an empty `winning` is accepted above, but an absent one throws.
  expect(() => GlobalStatsForApp.read({ ...sent, winning: undefined })).toThrow();
});
