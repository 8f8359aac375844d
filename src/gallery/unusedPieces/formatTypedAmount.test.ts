/*
 * Pins the amount format: earlier signs and commas are dropped before regrouping, leading zeros
 * go, a lone "0" stays.
 */
import { expect, test } from 'vitest';
import { formatTypedAmount } from './formatTypedAmount.ts';

test.each([
  ['123456', '₹1,23,456'],
  ['₹1,23,4567', '₹12,34,567'],
  ['12345678901234567', '₹12,34,56,78,90,12,34,567'],
  ['007', '₹7'],
  ['0', '₹0'],
  ['₹', ''],
  ['', ''],
])('typing "%s"', (typed, text) => expect(formatTypedAmount(typed)).toBe(text));
