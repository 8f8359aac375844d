/*
 * Checks that `formatPan` capitalizes, drops other signs and cuts after ten characters.
 */
import { expect, test } from 'vitest';
import { formatPan } from './kycInfo.ts';

test.each([
  ['abcde-1234-f', 'ABCDE1234F'],
  ['ABCDE1234FG', 'ABCDE1234F'],
  [' ab c', 'ABC'],
])('the PAN field makes "%s" into %s', (typed, kept) => {
  expect(formatPan(typed)).toBe(kept);
});
