import { useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import { paymentFlagsProvider } from '../../wallet/payment/paymentFlags.ts';
import type { Contest } from '../contest.ts';
import { payerOf } from './payEntryFee.ts';

/** Opens and closes the drawer for the payment machine. True while a payment runs for this contest. */
export function useEntryPayment(contest: Contest): boolean {
  const container = useContainer();
  const owner = payerOf(contest);
  useEffect(() => {
    const payment = container.notifier(juspayPaymentNotifierProvider);
    payment.clear(owner);
    return () => payment.ownerClosed(owner);
  }, [container, owner]);
  return useProvider(
    paymentFlagsProvider({ owner }),
    ({ isLoading, isAwaitingCredit }) => isLoading || isAwaitingCredit,
  );
}
