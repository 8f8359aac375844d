/*
 * Checks which offer an amount gets and how much that offer pays. Both tables use the same deal,
 * 10 percent up to 100 rupees for deposits from 100 to 5,000, and the same bundles of 50 and 500
 * with a bonus of 7 each. A row changes only the bonus fields that matter to it.
 */
import { expect, test } from 'vitest';
import { CarouselDeal } from '../../models/carousel.ts';
import { CashBundle } from '../../models/wallet.ts';
import { fromRupees } from '../../value/paise.ts';
import { cashBackOf, offerFor } from './offers.ts';

/**
 * Goes through `CarouselDeal.read`, so the numbers are written as the server sends them. Fields in
 * `bonus` replace the defaults because they are spread last.
 */
const deal = (bonus: Readonly<Record<string, number>> = {}) =>
  CarouselDeal.read({
    id: 'deal',
    type: 'deposit_deal',
    name: 'first_for_first_deposit',
    bonus: {
      originalPercentage: 5,
      increasedPercentage: 10,
      originalCashbackAmount: 20,
      increasedCashbackAmount: 40,
      maxCashbackAmount: 100,
      ...bonus,
    },
    amount: { minDeposit: 100, maxDeposit: 5000 },
  });
const bundles = [50, 500].map((amount) =>
  CashBundle.read({ id: `bundle ${amount}`, amount, bonusCashBack: 7 }),
);

// At 500 the deal gives 50 against the bundle's 7 and wins. Limited to 5 it gives less than 7, and
// the bundle is taken. 99 is one rupee below the deal and matches no bundle.
test.each([
  ['a deal from its first rupee', 100, deal(), 'deal'],
  ['a deal to its last', 5000, deal(), 'deal'],
  ['a deal before a bundle of the same amount', 500, deal(), 'deal'],
  ['a bundle that gives more than the deal', 500, deal({ maxCashbackAmount: 5 }), 'bundle 500'],
  ['a bundle below the deal', 50, deal(), 'bundle 50'],
  ['a bundle without any deal', 500, undefined, 'bundle 500'],
  ['nothing', 99, deal(), undefined],
  ['nothing while the field is empty', null, deal(), undefined],
])('a typed amount gets %s', (_, amount, offered, id) => {
  const { featuredDeal, cashDeal } = offerFor(amount === null ? null : fromRupees(amount), offered, bundles);
  expect((featuredDeal ?? cashDeal)?.id).toBe(id);
});

// 10 percent of 5,000 would be 500 and is cut to 100; 10 percent of 133.33 is 13.333 and becomes
// 13.33. A limit of 0 means no limit for a fixed sum, but for a percentage it leaves nothing, so
// the bundle's 7 wins.
test.each([
  ['at most what the deal allows', 5000, deal(), 100],
  ['a share of the amount, in whole paise', 133.33, deal(), 13.33],
  ['a fixed amount', 500, deal({ increasedPercentage: 0 }), 40],
  ['a fixed amount without a limit', 500, deal({ increasedPercentage: 0, maxCashbackAmount: 0 }), 40],
  ["the bundle's rather than a share that is limited to nothing", 500, deal({ maxCashbackAmount: 0 }), 7],
  ["the bundle's", 500, undefined, 7],
  ['nothing without an offer', 499, undefined, 0],
])('a deposit brings %s', (_, rupees, offered, cashBack) => {
  const amount = fromRupees(rupees);
  expect(cashBackOf(offerFor(amount, offered, bundles), amount)).toBe(fromRupees(cashBack));
});
