import { groupIndian } from '../../ui/text/formatNumber.ts';

/** For amount fields: "0123456" → "₹1,23,456". Emptied, the field stays empty. */
export function formatTypedAmount(typed: string): string {
  const digits = typed.replace(/\D/g, '').replace(/^0+(?=\d)/, '');
  return digits && `₹${groupIndian(digits)}`;
}
