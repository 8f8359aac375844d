import { expect, test } from 'vitest';
import { fromRupees } from '../../value/paise.ts';
import { formatAmount } from './formatAmount.ts';

test.each([
  [0, '0'],
  [999, '999'],
  [17.5, '17.50'],
  [0.05, '0.05'],
  [4482, '4,482'],
  [100101, '1,00,101'],
  [12345678.9, '1,23,45,678.90'],
  [-1500.25, '-1,500.25'],
])('₹%d reads "%s"', (rupees, text) => expect(formatAmount(fromRupees(rupees))).toBe(text));
