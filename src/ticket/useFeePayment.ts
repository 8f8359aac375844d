import { useEffect } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';
import { paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';

/** True while a payment runs for this entry. */
export const useIsPaying = (payer: string): boolean =>
  useProvider(paymentFlagsProvider({ owner: payer }), ({ isPaying }) => isPaying);

/** Opens and closes the drawer for the payment machine. */
export function useFeePayment(payer: string): boolean {
  const container = useContainer();
  useEffect(() => {
    const payment = container.notifier(juspayPaymentNotifierProvider);
    payment.clear(payer);
    return () => payment.ownerClosed(payer);
  }, [container, payer]);
  return useIsPaying(payer);
}
