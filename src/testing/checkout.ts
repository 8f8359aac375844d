import type { PaymentSdkCall, PaymentSdkPort } from '../platform/paymentSdk.ts';
import { createFollowers } from '../value/followers.ts';

/** A payment SDK that keeps the orders it was given, and says what the test wants. */
export function createCheckout({ isReady = true } = {}) {
  const followers = createFollowers<[PaymentSdkCall]>();
  const orders: object[] = [];
  const tell = (method: string, data = '') => followers.tell({ method, data });
  const port: PaymentSdkPort = {
    isInitialised: async () => isReady,
    initiate: async () => {},
    process: async (order) => {
      orders.push(order);
    },
    onBackPress: async () => false,
    onCall: followers.follow,
  };
  return {
    port,
    orders,
    becomeReady: () => tell('initiate_result'),
    end: (status: string) =>
      tell('process_result', JSON.stringify({ error: status !== 'charged', payload: { status } })),
  };
}
