import type { Writer } from '../container/ref.ts';
import { textsProvider } from '../services/language/localization.ts';
import { showMessage } from '../ui/layers/messages.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';
import { paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';

/** For players who are not in after all, and have closed the drawer, which would say where their money is. */
export function tellOfDeposit(ref: Writer, payer: string): void {
  const { isBooked, amount } = ref.read(paymentFlagsProvider({ owner: payer }));
  if (!isBooked || !ref.read(juspayPaymentNotifierProvider).payment?.isLeft) return;
  showMessage(ref, ref.read(textsProvider)('walletScreen.booked', formatAmount(amount)));
}
