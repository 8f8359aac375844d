import type { PaymentSdkCall, PaymentSdkPort } from '../platform/paymentSdk.ts';
import { createListeners } from '../value/listeners.ts';

/** A payment SDK that records its orders and answers as the test wants. */
export function createCheckout({ isReady = true } = {}) {
  const listeners = createListeners<[PaymentSdkCall]>();
  const orders: object[] = [];
  const listener = (method: string, data = '') => listeners.notify({ method, data });
  const port: PaymentSdkPort = {
    isInitialised: async () => isReady,
    initiate: async () => {},
    process: async (order) => {
      orders.push(order);
      checkout.onOrder();
    },
    onBackPress: async () => false,
    onCall: listeners.subscribe,
  };
  const checkout = {
    port,
    orders,
    /** What the player does once it is open. */
    onOrder: () => {},
    becomeReady: () => listener('initiate_result'),
    end: (status: string) =>
      listener('process_result', JSON.stringify({ error: status !== 'charged', payload: { status } })),
  };
  return checkout;
}
