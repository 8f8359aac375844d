/*
 * Checks the text that the field keeps, the amount it stands for, and the amount a visit opens
 * with. Each typing row runs the formatted text through `parseAmount` again, so that text and
 * amount cannot drift apart.
 */
import { expect, test } from 'vitest';
import { fromRupees } from '../../value/paise.ts';
import { formatAmountField, openingAmount, parseAmount } from './parseAmount.ts';

// "9,9991" spells 99,991, which is over four digits, so the earlier text stays. After "500." a
// typed 7 is dropped but the point is kept, or the next digit would make 5,007.
test.each([
  ['', '1000', '1,000', 1000],
  ['1,000', '1,00', '100', 100],
  ['9,999', '9,9991', '9,999', 9999],
  ['', '0', '0', 0],
  ['0', '05', '5', 5],
  ['5', '', '', null],
  ['', '₹49.50', '49', 49],
  ['49', '49x', '49', 49],
  ['500', '500.', '500.', 500],
  ['500.', '500.7', '500.', 500],
  ['500.', '500', '500', 500],
])('a field that shows "%s" makes of "%s" "%s"', (before, typed, shown, amount) => {
  const text = formatAmountField(typed, before);
  expect([text, parseAmount(text)]).toEqual([shown, amount === null ? null : fromRupees(amount)]);
});

const dealFrom = (rupees: number) => ({ amount: { minDeposit: fromRupees(rupees) } });

// 49.50 opens as 50, since 49 would be too little.
test.each([
  ['what is missing, in whole rupees', fromRupees(49.5), undefined, 50],
  ["the deal's smallest amount", undefined, dealFrom(100), 100],
  ['fifty for a deal without one', undefined, dealFrom(0), 50],
  ['nothing', undefined, undefined, null],
])('the screen opens with %s', (_, prefill, offered, amount) => {
  expect(openingAmount(prefill, offered)).toBe(amount === null ? null : fromRupees(amount));
});
