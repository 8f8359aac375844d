import type { Writer } from '../container/ref.ts';
import { textsProvider } from '../services/language/localization.ts';
import { showMessage } from '../ui/layers/messages.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { add, NO_MONEY } from '../value/paise.ts';
import { lineOf } from '../wallet/payment/deposit.ts';
import { depositsOnTheirWayProvider } from '../wallet/payment/depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';

/** For players who are not in after all, and have closed the drawer, which would say what has become of their money. */
export function tellOfDeposit(ref: Writer, payer: string): void {
  const { payment } = ref.read(juspayPaymentNotifierProvider);
  if (payment?.owner !== payer || !payment.isLeft) return;
  const successful = ref
    .read(depositsOnTheirWayProvider)
    .filter((deposit) => lineOf(deposit) === 'successful');
  const amount = add(...successful.map((deposit) => deposit.amount));
  if (amount > NO_MONEY)
    showMessage(ref, ref.read(textsProvider)('walletScreen.paymentStatus1', formatAmount(amount)));
}
