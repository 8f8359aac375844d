import type { Container } from '../container/container.ts';
import type { Attributes } from '../platform/monitoring.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { type Paise, toRupees } from '../value/paise.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';
import type { PaymentStatusEnum } from '../wallet/payment/PaymentState.ts';

type PaymentReport = Attributes & { readonly state: string };

/** What a payment for an entry has to know. */
export interface FeePayment {
  /** The drawer that pays, for the payment machine. */
  readonly payer: string;
  /** What the wallet lacks for the fee now. A part of each deposit is booked as bonus, so only the server can tell. */
  readonly readMissing: () => Promise<Paise>;
  /** What is reported of its end, beside the amount. Nothing for an end that is still open. */
  readonly report: (status: PaymentStatusEnum) => PaymentReport | undefined;
}

/** Pays what is missing, and joins once the wallet covers the fee. */
export function payEntryFee(
  container: Container,
  { payer, readMissing, report }: FeePayment,
  missing: Paise,
  join: () => void,
): void {
  container.notifier(juspayPaymentNotifierProvider).createOrder({
    owner: payer,
    amount: missing,
    fee: { readMissing, join },
    onEnd(status, amount) {
      const properties = report(status);
      if (!properties) return;
      const { state, ...more } = properties;
      trackEvent(container, 'addCashWithJoinContest', { state, amount: toRupees(amount), ...more });
    },
  });
}
