import { formatAmount } from '../../ui/text/formatAmount.ts';
import { fromRupees, NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';

/** The field takes four digits. */
const TOO_MUCH = fromRupees(10_000);
const DEAL_WITHOUT_AMOUNT = fromRupees(50);

/** What the field shows for an amount. */
export const amountText = (amount: Paise | null): string => (amount === null ? '' : formatAmount(amount));

/** The whole rupees that a text spells, with or without separators. A pasted "49.50" is 49, not 4,950. */
export function parseAmount(text: string): Paise | null {
  const digits = text.replace(/\..*/, '').replace(/\D/g, '');
  return digits === '' ? null : fromRupees(Number(digits));
}

/**
 * What the field keeps of what was typed: digits only, and no fifth. A typed point stays, so that the paise after it are
 * not taken for more rupees.
 */
export function formatAmountField(typed: string, before: string): string {
  const amount = parseAmount(typed);
  if (amount !== null && amount >= TOO_MUCH) return before;
  const hasPoint = typed.endsWith('.') || (before.endsWith('.') && typed.includes('.'));
  return amountText(amount) + (amount !== null && hasPoint ? '.' : '');
}

/** The amount that a screen opens with. Whole rupees: the field takes no point, and less would not suffice. */
export function openingAmount(
  prefill: Paise | undefined,
  deal: { readonly amount: { readonly minDeposit: Paise } } | undefined,
): Paise | null {
  const least = deal && (deal.amount.minDeposit > NO_MONEY ? deal.amount.minDeposit : DEAL_WITHOUT_AMOUNT);
  const amount = prefill ?? least;
  return amount === undefined ? null : fromRupees(Math.ceil(toRupees(amount)));
}
