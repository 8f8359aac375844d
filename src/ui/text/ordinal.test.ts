/*
 * Checks the English suffixes, also past a hundred, where 111 must end like 11 and 101 like 1.
 */
import { expect, test } from 'vitest';
import { ordinalSuffix } from './ordinal.ts';

test('English places end as they are spoken', () => {
  const numbers = [0, 1, 2, 3, 4, 11, 12, 13, 21, 22, 101, 111, 112];
  expect(numbers.map((number) => `${number}${ordinalSuffix(number)}`).join(' ')).toBe(
    '0th 1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 101st 111th 112th',
  );
});
