/*
 * Tables of input and expected result for the sign-in rules: what the number field keeps, what the
 * done key objects to, and which message yields a code.
 */
import { expect, test } from 'vitest';
import { codeInMessage, keepPhoneDigits, phoneNumberFault } from './signInRules.ts';

test.each([
  ['pasted with its country', '+91 98765 43210', '', '9876543210'],
  ['pasted behind what was typed', '98+919876543210', '98', '9876543210'],
  ['an eleventh digit', '98765432101', '9876543210', '9876543210'],
  ['an eleventh digit in the middle', '98765 143210', '9876543210', '9876543210'],
  ['pasted with a zero over another number', '09123456780', '9876543210', '9123456780'],
  ['letters', 'a9b8', '9', '98'],
])('the number field: %s', (_, typed, before, kept) => {
  expect(keepPhoneDigits(typed, before)).toBe(kept);
});

test.each([
  ['9876543210', undefined],
  ['0123456789', 'signIn.invalidNumber'],
  ['987654321', 'signIn.invalidNumber'],
  ['', 'signIn.invalidNumber'],
])('the done key with "%s"', (digits, fault) => {
  expect(phoneNumberFault(digits)).toBe(fault);
});

// The first run of four or more digits decides: 12345678 has eight and 1234 four, so neither
// passes for a code of six.
test.each([
  ['123456 is your Tarvelin code', '123456'],
  ['Your code: 12345678', undefined],
  ['1234 is your PIN', undefined],
  ['Hello', undefined],
])('the message "%s"', (message, code) => {
  expect(codeInMessage(message)).toBe(code);
});
