import { formatIndianInt } from '../../ui/text/formatAmount.ts';

const MOST_DIGITS = 4;

/** What the field shows for an amount. */
export const amountText = (amount: number | null): string => (amount === null ? '' : formatIndianInt(amount));

/** The amount that a text spells, with or without separators. */
export function parseAmount(text: string): number | null {
  const digits = text.replace(/\D/g, '');
  return digits === '' ? null : Number(digits);
}

/** What the field keeps of what was typed: digits only, and no fifth. */
export function formatAmountField(typed: string, before: string): string {
  const amount = parseAmount(typed);
  return amount !== null && amount >= 10 ** MOST_DIGITS ? before : amountText(amount);
}

/** The amount that a screen opens with. Whole rupees: the field takes no point, and less would not suffice. */
export const openingAmount = (
  prefill: number | undefined,
  deal: { readonly amount: { readonly minDeposit: number } } | undefined,
): number | null => {
  const amount = prefill ?? (deal ? deal.amount.minDeposit || DEAL_WITHOUT_AMOUNT : null);
  // A calculation may have left a speck of a paisa behind.
  return amount === null ? null : Math.ceil(Number(amount.toFixed(2)));
};

const DEAL_WITHOUT_AMOUNT = 50;
