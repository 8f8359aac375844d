import type { Texts } from '../../services/language/localization.ts';
import { type Paise, toRupees } from '../../value/paise.ts';
import {
  formatCompactNumber,
  formatCompactTruncated,
  formatIndianDecimal,
  groupIndian,
} from './formatNumber.ts';

// Amounts of money as texts, without the rupee sign.

/* @__NO_SIDE_EFFECTS__ */
const inRupees = (format: (rupees: number) => string) => (amount: Paise) => format(toRupees(amount));

/** "1,250", "17.50" */
export const formatAmount = inRupees((rupees) => {
  const [whole = '', paise] = rupees.toFixed(2).split('.');
  return paise === '00' ? groupIndian(whole) : `${groupIndian(whole)}.${paise}`;
});
/** "1,250" */
export const formatWholeAmount = inRupees((rupees) => formatIndianDecimal(Math.trunc(rupees)));
/** "1.25K" */
export const formatCompactAmount = inRupees(formatCompactNumber);
/** "1K" */
export const formatTruncatedAmount = inRupees(formatCompactTruncated);

const UNITS = { K: 'kit.thousands', L: 'kit.lakhs', Cr: 'kit.crores' } as const;

/** "1.25K" for a sentence, where Hindi has words for thousands, lakhs and crores. */
export const compactAmountIn = (say: Texts, amount: Paise): string =>
  formatCompactAmount(amount).replace(/^([\d.]+)(K|L|Cr)$/, (_, figure, unit: keyof typeof UNITS) =>
    say(UNITS[unit], figure),
  );
