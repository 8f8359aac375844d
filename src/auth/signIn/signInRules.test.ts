/*
 * Tables of input and expected result pin down how a typed or pasted phone number is cleaned, when
 * it is whole, and which message yields a code. The rules are pure functions, so the rows need no
 * set-up and no order.
 */
import { expect, test } from 'vitest';
import { codeInMessage, isWholeNumber, keepPhoneDigits } from './signInRules.ts';

// The eleven digits 91987654321 lose their 91 because nine digits follow it; 98765143210 is the
// former number with a 1 put in, so the former number stays.
test.each([
  ['pasted with its country', '+91 98765 43210', '', '9876543210'],
  ['its country typed before it', '91987 654321', '9198765432', '987654321'],
  ['pasted behind what was typed', '98+919876543210', '98', '9876543210'],
  ['an eleventh digit', '98765432101', '9876543210', '9876543210'],
  ['an eleventh digit in the middle', '98765 143210', '9876543210', '9876543210'],
  ['pasted with a zero over another number', '09123456780', '9876543210', '9123456780'],
  ['written with a zero', '09876543210', '0987654321', '9876543210'],
  ['a zero typed first', '0', '', ''],
  ['letters', 'a9b8', '9', '98'],
])('the number field: %s', (_, typed, before, kept) => {
  expect(keepPhoneDigits(typed, before)).toBe(kept);
});

test.each([
  ['9876543210', true],
  ['0123456789', false],
  ['987654321', false],
  ['', false],
])('"%s" is a whole number: %s', (digits, isWhole) => {
  expect(isWholeNumber(digits)).toBe(isWhole);
});

// A code repeated after "#" counts once, as the matches go through a Set. In 987654-3210 the first
// six digits fail because a hyphen and a digit follow.
test.each([
  ['123456 is your Tarvelin code', '123456'],
  ['For +91 98765 43210 on 02-01-2027, 12:30: 123456 is your code. @tarvelin.com #123456', '123456'],
  ['987654-3210: your code is 123-456', '123456'],
  ['₹1,50,000 (Rs. 150000/-) से खेलें। कोड: १२३ ४५६', '123456'],
  ['123456 is your code, not 654321', undefined],
  ['A/c XX123456 got INR 500000 or 500000 रुपये', undefined],
  ['Call 1800 123 456 or 987654 3210', undefined],
  ['Your code: 12345678', undefined],
  ['1234 is your PIN', undefined],
])('the message "%s"', (message, code) => {
  expect(codeInMessage(message)).toBe(code);
});
