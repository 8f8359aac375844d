/*
 * Checks the functions behind the withdrawal form with tables of cases: what the amount field
 * keeps, which word of a text counts as a UPI id, and which reason stands against a withdrawal.
 * The cases for the reasons lay their changes over one set of facts that passes every check. As
 * several reasons can apply at once, some cases also pin down their order.
 */
import { expect, it } from 'vitest';
import { WithdrawalLimits } from '../../models/wallet.ts';
import { fromRupees, NO_MONEY } from '../../value/paise.ts';
import { formatWithdrawalAmount, reasonAgainst, upiIdIn, type WithdrawalFacts } from './rules.ts';

it.each([
  ['12.345', '12.34'],
  ['1,000', '1000'],
  ['₹ 1,00,000.50', '100000.50'],
  ['007', '007'],
  ['1.2.3', '1.2'],
  ['.', ''],
  ['.75', ''],
  ['ten', ''],
])('the amount field makes "%s" into "%s"', (typed, kept) => {
  expect(formatWithdrawalAmount(typed)).toBe(kept);
});

it.each([
  ['ab@abc', 'ab@abc'],
  ['a@abc', undefined],
  ['pay ab@abc please', 'ab@abc'],
  ['ab@abc or cd@abc', undefined],
  ['9876543210@ok2bank.co-op', '9876543210@ok2bank.co-op'],
  ['asha@upi.', undefined],
  ['asha@1upi', undefined],
  ['asha@upi@upi', undefined],
  ['pay asha', undefined],
])('the UPI id in "%s" is %s', (text, id) => {
  expect(upiIdIn(text)).toBe(id);
});

const limits = (least: number, most: number, perDay: number) =>
  WithdrawalLimits.read({
    minAmountPerWithdrawal: least,
    maxAmountPerWithdrawal: most,
    maxWithdrawalCountPerDay: perDay,
    maxWithdrawalAmountOverLifetime: 10_000,
    tdsPercentage: 30,
  });

/**
 * Passes every check: ₹300 lies between ₹100 and ₹500, is covered by ₹800, and none of the two
 * withdrawals a day is used up.
 */
const facts: WithdrawalFacts = {
  isAllowed: true,
  upi: 'asha@upi',
  upiName: 'Asha Rao',
  amount: fromRupees(300),
  balance: fromRupees(800),
  limits: limits(100, 500, 2),
  withdrawalsToday: 0,
};

// ₹801 is over both the balance of ₹800 and the limit of ₹500. The balance is named, because it is
// checked first.
it.each<[string, Partial<WithdrawalFacts>, text?: string, amount?: number]>([
  ['₹500', { amount: fromRupees(500) }],
  ['₹501 of a prime user', { amount: fromRupees(501), limits: limits(50, 5000, 5) }],
  ['₹99', { amount: fromRupees(99) }, 'withdrawMin', 100],
  ['₹501', { amount: fromRupees(501) }, 'withdrawMax', 500],
  ['₹801', { amount: fromRupees(801) }, 'withdrawBalance', 800],
  ['a paisa too much', { amount: fromRupees(300.01), balance: fromRupees(300) }, 'withdrawBalance', 300],
  ['nothing', { amount: NO_MONEY }, 'entAmt'],
  ['a third time today', { withdrawalsToday: 2 }, 'upiLimit'],
  ['no id, no name', { upi: undefined, upiName: undefined }, 'correctUpi'],
  ['a short name', { upiName: undefined, amount: NO_MONEY }, 'nameChar'],
  ['strikes and everything else', { isAllowed: false, upi: undefined, amount: NO_MONEY }, 'withdrawBarred'],
])('a withdrawal with %s', (_, changes, text, amount) => {
  const reason = reasonAgainst({ ...facts, ...changes });
  // A case without a text expects undefined, which means that nothing stands against the
  // withdrawal.
  expect(reason).toEqual(
    text && { text: `walletScreen.${text}`, ...(amount && { amount: fromRupees(amount) }) },
  );
});
