/*
 * Feeds answers of the form to `outcomeOf` and compares step and message, in English.
 */
import { expect, test } from 'vitest';
import { english } from '../../services/language/localization.ts';
import { outcomeOf } from './kycOutcome.ts';

// Running out of attempts is recognised with either first letter, raw JSON gives way to a general
// text, and an empty answer fails without a message.
test.each([
  ['success', 'success', ''],
  ['error: Pan does not match name', 'failed', 'Pan does not match name'],
  ['error: kyc attempts reached', 'contactSupport', 'Kyc attempts reached'],
  ['error: Kyc attempts reached', 'contactSupport', 'Kyc attempts reached'],
  ['error: {"msg":"x"}', 'failed', 'Something went wrong, please try again after a few mins'],
  ['', 'failed', ''],
])('the answer "%s" leads to %s', (answer, step, message) => {
  expect(outcomeOf(answer, english)).toEqual({ step, message });
});
