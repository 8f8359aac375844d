/*
 * Pins how forgiving two of the server's answers are. An unknown offer type is replaced, but an
 * unknown or absent deal name throws; absent figures become zero, but an absent section throws.
 */
import { expect, test } from 'vitest';
import { HomeCarouselData } from './carousel.ts';
import { GlobalStatsForApp } from './globalStats.ts';

// The spelling has to match exactly: `bonusExpiry` is sent in camel case, so `bonus_expiry` counts
// as unknown, while `deposit_deal` is sent with an underscore.
test.each([
  ['bonusExpiry', 'bonusExpiry'],
  ['bonus_expiry', 'unknown'],
  [undefined, 'unknown'],
  ['deposit_deal', 'depositDeal'],
])('an offer of the type %s is read as %s', (type, read) => {
  expect(HomeCarouselData.read({ type, data: null, deal: null }).type).toBe(read);
});

test('a deal that nobody knows fails as a whole', () => {
  const bonus = {
    originalPercentage: 5,
    increasedPercentage: 5,
    originalCashbackAmount: 5,
    increasedCashbackAmount: 5,
    maxCashbackAmount: 5,
  };
  const deal = (name?: string) => ({
    type: 'deposit_deal',
    deal: { id: '1', type: 'x', name, bonus, amount: { minDeposit: 1, maxDeposit: 2 } },
  });
  expect(HomeCarouselData.read(deal('first_for_first_deposit')).deal?.name).toBe('firstForFirstDeposit');
  expect(() => HomeCarouselData.read(deal('third'))).toThrow('`third` is not one of the supported values: ');
  expect(() => HomeCarouselData.read(deal())).toThrow('A value must be provided. Supported values: ');
});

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
  // The lifetime figure of 3 stays, the absent current day becomes 0, and an absent list by
  // product becomes empty.
  expect(order).toMatchObject({
    aggregate: { currentDay: 0, lifetime: 3 },
    aggregateByProduct: { lifetime: [] },
  });
  // Just the current day was sent, so the week is filled in with zeros.
  expect(deposit.aggregateAmountByUser.currentWeek).toMatchObject({ totalAmount: 0, totalUser: 0 });
  expect(() => GlobalStatsForApp.read({ ...sent, winning: undefined })).toThrow();
});
