import { type Paise, toRupees } from '../../value/paise.ts';
import {
  formatCompactNumber,
  formatCompactTruncated,
  formatIndianDecimal,
  formatNumber,
} from './formatNumber.ts';

// Amounts of money as texts, without the rupee sign.

/* @__NO_SIDE_EFFECTS__ */
const inRupees = (format: (rupees: number) => string) => (amount: Paise) => format(toRupees(amount));

/** "1250.5" */
export const formatAmount = inRupees(formatNumber);
/** For names that are read aloud: "1250", "17.50" */
export const formatSpokenAmount = inRupees((rupees) =>
  Number.isInteger(rupees) ? formatNumber(rupees) : rupees.toFixed(2),
);
/** "1,250.5" */
export const formatGroupedAmount = inRupees(formatIndianDecimal);
/** "1,250" */
export const formatWholeAmount = inRupees((rupees) => formatIndianDecimal(Math.trunc(rupees)));
/** "1.25K" */
export const formatCompactAmount = inRupees(formatCompactNumber);
/** "1K" */
export const formatTruncatedAmount = inRupees(formatCompactTruncated);
