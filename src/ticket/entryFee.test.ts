/*
 * Checks how an entry fee is worked out from the API's answer, and the limits from which the
 * drawer and the fee's button mention a discount. Each case starts from a full fee of 25 rupees
 * and changes only the fields it is about.
 */
import { expect, it } from 'vitest';
import { CashBattleEntryInfo } from '../models/contestConfig.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { fromRupees } from '../value/paise.ts';
import { bonusUsed, buttonDiscount, entryFee, isFree, isMostlyBonus, ribbonDiscount } from './entryFee.ts';

/** As the API tells it, in rupees. */
const feeOf25 = (feeBreakUp: object = {}, discount: object | null = null) =>
  entryFee(fromRupees(25), CashBattleEntryInfo.read({ feeBreakUp, discount }));

// The last two columns are the price and the button's percentage. A discount sets the price by
// itself: with 15 and a bonus of 5 it stays 15, not 10.
it.each([
  ['a bonus of 5', feeOf25({ bonus: 5 }), '20', undefined],
  ['a bonus of 7.50', feeOf25({ bonus: 7.5 }), '17.50', undefined],
  ['no bonus', feeOf25(), '25', undefined],
  ['a discount', feeOf25({ bonus: 5 }, { entryFee: 15, percentage: 0.25 }), '15', 25],
  ['30 % that may be bonus', feeOf25({ bonusPercentage: 0.3 }), '25', 30],
  ['29 % that may be bonus', feeOf25({ bonusPercentage: 0.29 }), '25', undefined],
])('a fee of 25 with %s', (_, fee, price, off) => {
  expect([formatAmount(fee.price), buttonDiscount(fee)]).toEqual([price, off]);
});

it('is free when nothing is taken, and not when bonus pays all of it', () => {
  expect(isFree(feeOf25({}, { entryFee: 0, percentage: 1 }))).toBe(true);
  expect(isFree(feeOf25({ bonus: 25, bonusPercentage: 1 }))).toBe(false);
});

// A negative depositRequired is what the wallet lacks, so -49.5 becomes 49.50 missing.
it('is split to the paisa', () => {
  const split = { deposit: 0.1, depositBonus: 0.2, depositRequired: -49.5 };
  expect(feeOf25(split)).toMatchObject({ ownMoney: fromRupees(0.3), missing: fromRupees(49.5) });
  expect(feeOf25({ depositRequired: 0 }).missing).toBe(fromRupees(0));
});

// An extra 0.49 is under the least of 0.50 and gives no lowest price; 0.5 gives 25 - 5.50 = 19.50.
// With a discount the sum starts from the lower fee: 15 - 4 = 11.
it('tells to the paisa what more bonus would leave of the fee', () => {
  const lowest = [0.49, 0.5].map(
    (deltaFromMaxBonusUsage) => feeOf25({ bonus: 5, deltaFromMaxBonusUsage }).lowest,
  );
  expect(lowest).toEqual([undefined, fromRupees(19.5)]);
  const discounted = feeOf25({ deltaFromMaxBonusUsage: 4 }, { entryFee: 15, percentage: 0.4 });
  expect(discounted.lowest).toBe(fromRupees(11));
});

// Exactly 80 still has the ordinary text; the one for a first entry starts above it.
it('says how much of it bonus pays', () => {
  expect([0, 0.8, 0.815, 1].map((bonusPercentage) => bonusUsed(feeOf25({ bonusPercentage })))).toEqual([
    undefined,
    ['joinDrawer.bonusUsedForEntry', '80'],
    ['joinDrawer.bonusUsedForFirstEntry', '81.5'],
    ['joinDrawer.bonusUsedForFirstEntry', '100'],
  ]);
  expect([0.9, 0.89].map((bonusPercentage) => isMostlyBonus(feeOf25({ bonusPercentage })))).toEqual([
    true,
    false,
  ]);
});

// The ribbon needs 10 percent or more and a price below the full fee. The last case has the
// percentage but no bonus amount, so its price stays 25.
it.each([
  ['too small', { bonusPercentage: 0.095, bonus: 2.4 }, undefined],
  ['worth it', { bonusPercentage: 0.1, bonus: 2.5 }, 10],
  ['no part of the price', { bonusPercentage: 0.1 }, undefined],
])('a discount that is %s', (_, feeBreakUp, ribbon) => {
  expect(ribbonDiscount(feeOf25(feeBreakUp))).toBe(ribbon);
});
