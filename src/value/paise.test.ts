import { expect, test } from 'vitest';
import { add, fromRupees, multiply, NO_MONEY, type Paise, subtract, toRupees } from './paise.ts';

test.each([
  ['17.50 from the server', fromRupees(17.5), 17.5],
  ['0.1 and 0.2', add(fromRupees(0.1), fromRupees(0.2)), 0.3],
  ['25 without 7.50', subtract(fromRupees(25), fromRupees(7.5)), 17.5],
  ['29 % of 1.50, half a paisa up', multiply(fromRupees(1.5), 0.29), 0.44],
  ['a third of 100', multiply(fromRupees(100), 1 / 3), 33.33],
])('%s', (_, amount, rupees) => expect(toRupees(amount)).toBe(rupees));

test('the compiler tells money from other numbers', () => {
  const fee = fromRupees(25);
  expect(fee > NO_MONEY).toBe(true);
  void [
    // @ts-expect-error A number may be rupees.
    () => fee + 5,
    // @ts-expect-error Two amounts are summed by `add`, whose sum is an amount again.
    () => fee + fee,
    // @ts-expect-error A share of an amount has to be rounded.
    () => fee * 0.1,
    // @ts-expect-error Nobody knows whether 5 is rupees or paise.
    () => fee > 5,
    // @ts-expect-error Rupees have to be converted.
    (): Paise => 25,
    // @ts-expect-error Paise are no rupees.
    (): number => fee,
  ];
});
