/*
 * Checks amounts written in full and in short Hindi words.
 */
import { expect, test } from 'vitest';
import { textsIn } from '../../services/language/localization.ts';
import { loadTranslation } from '../../services/language/translations.ts';
import { fromRupees } from '../../value/paise.ts';
import { compactAmountIn, formatAmount } from './formatAmount.ts';

// The last three digits form a group, those before them pairs. Paise appear with two digits, or
// not at all.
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

test('Hindi has words for large amounts', async () => {
  await loadTranslation('hi-IN');
  const hindi = textsIn('hi-IN');
  // 26,100 is 26.1 thousands, 4,860,000 is 48.6 times 100,000, and 1.2345678 times 10,000,000 is
  // cut to 1.23.
  const texts = [950, 26_100, 4_860_000, 12_345_678].map((rupees) =>
    compactAmountIn(hindi, fromRupees(rupees)),
  );
  expect(texts).toEqual(['950', '26.1 हज़ार', '48.6 लाख', '1.23 करोड़']);
});
