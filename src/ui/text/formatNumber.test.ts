/*
 * Checks the number formats against tables of values, many of them next to a point where the
 * suffix, the rounding or the sign changes the text.
 */
import { expect, test } from 'vitest';
import {
  formatCompactNumber,
  formatCompactTruncated,
  formatIndianDecimal,
  formatNumber,
} from './formatNumber.ts';

// 99949 still counts in thousands, but 99950 rounds to a lakh. Only positive values above 999 can
// get "K", so -1500 takes the Indian steps and ends in "T".
test.each([
  [0, '0', '0', '0'],
  [0.5, '0.5', '0.5', '0.5'],
  [-0.001, '0', '-0.001', '-0.001'],
  [-3, '-3', '-3', '-3'],
  [100.1, '100.1', '100', '100.1'],
  [999, '999', '999', '999'],
  [999.6, '999.6', '1K', '999.6'],
  [1000, '1000', '1K', '1,000'],
  [12345, '12345', '12.3K', '12,345'],
  [99949, '99949', '99.9K', '99,949'],
  [99950, '99950', '1L', '99,950'],
  [123456.789, '123456.79', '1.23L', '1,23,456.789'],
  [1500000, '1500000', '15L', '15,00,000'],
  [12345678, '12345678', '1.23Cr', '1,23,45,678'],
  [10000000000, '10000000000', '1TCr', '10,00,00,00,000'],
  [-1500, '-1500', '-1.5T', '-1,500'],
  [Number.NaN, 'NaN', 'NaN', 'NaN'],
  [Number.POSITIVE_INFINITY, 'Infinity', '∞', '∞'],
])('%d', (value, plain, compact, grouped) => {
  expect([formatNumber(value), formatCompactNumber(value), formatIndianDecimal(value)]).toEqual([
    plain,
    compact,
    grouped,
  ]);
});

// The fraction is cut from the finished text, after rounding to three digits: 1999 is already
// "2K", but 1950 is "1.95K" and becomes "1K".
test.each([
  [1999.9, '2K'],
  [1950, '1K'],
  [12345.6, '12K'],
  [150000, '1L'],
  [15000000, '1Cr'],
  [999.99, '999'],
  [-1500, '-1T'],
])('%d without a fraction', (value, text) => expect(formatCompactTruncated(value)).toBe(text));
