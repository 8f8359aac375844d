/*
 * Starts a payment for the missing part of an entry fee and reports how it ended. The payment
 * machine gets the order together with two callbacks: one that asks the server whether the fee is
 * now covered, and one that joins. When the payment ends, its status is looked up in a table that
 * decides whether an analytics event is sent and with which properties.
 */
import type { Container } from '../../container/container.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { trackEvent } from '../../services/analytics.ts';
import { NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import type { PaymentStatusEnum } from '../../wallet/payment/PaymentState.ts';
import type { Contest } from '../contest.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { deductions, sourceOf } from './joinProperties.ts';

/** Who pays, for the payment machine: one contest's drawer. */
export const payerOf = ({ id, configId }: Contest): string =>
  id ? `contest ${id}` : `contest configuration ${configId}`;

/** Pays what is missing, and joins once the wallet covers the fee. */
export function payEntryFee(container: Container, contest: Contest, join: () => void): void {
  // The owner must be the same text that `useEntryPayment` builds with `payerOf`, or the drawer
  // would watch and close a different payment.
  container.notifier(juspayPaymentNotifierProvider).createOrder({
    owner: payerOf(contest),
    amount: contest.fee.missing,
    fee: { isCovered: () => isCovered(container, contest), join },
    onEnd: (status, amount) => report(container, contest, status, amount),
  });
}

/** A part of each deposit is booked as bonus, so only the server can tell. */
async function isCovered(container: Container, { id, configId = '' }: Contest): Promise<boolean> {
  const contests = container.read(contestRepositoryProvider);
  // A contest without an id is read by its configuration instead. A failed read rejects here and
  // is left to the caller.
  const { fee } = await (id ? contests.getCashBattle(id, 1) : contests.getContestConfig(configId));
  return fee.missing === NO_MONEY;
}

/**
 * A status without an entry here is not reported. The fee's deductions go along only with a
 * success.
 */
const reported: Readonly<Partial<Record<PaymentStatusEnum, (contest: Contest) => Attributes>>> = {
  success: (contest) => ({ state: 'success', ...deductions(contest) }),
  failed: () => ({ state: 'failed' }),
  canceled: () => ({ state: 'cancelled' }),
};

function report(container: Container, contest: Contest, status: PaymentStatusEnum, amount: Paise): void {
  const properties = reported[status]?.(contest);
  // For example, 'canceled' gives the state 'cancelled' and goes on to be tracked, while a status
  // missing from the table gives undefined and stops here.
  if (!properties) return;
  trackEvent(container, 'addCashWithJoinContest', {
    ...properties,
    amount: toRupees(amount),
    provider: 'juspay',
    ...sourceOf(container),
  });
}
