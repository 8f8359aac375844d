import type { PaymentSdkCall, PaymentSdkPort } from '../platform/paymentSdk.ts';

/** A payment SDK that keeps the orders it was given, and says what the test wants. */
export function createCheckout({ isReady = true } = {}) {
  const followers = new Set<(call: PaymentSdkCall) => void>();
  const orders: object[] = [];
  const tell = (method: string, data = '') => {
    for (const follower of [...followers]) follower({ method, data });
  };
  const port: PaymentSdkPort = {
    isInitialised: async () => isReady,
    initiate: async () => {},
    process: async (order) => {
      orders.push(order);
    },
    onBackPress: async () => false,
    onCall(follower) {
      followers.add(follower);
      return () => followers.delete(follower);
    },
  };
  return {
    port,
    orders,
    becomeReady: () => tell('initiate_result'),
    end: (status: string) =>
      tell('process_result', JSON.stringify({ error: status !== 'charged', payload: { status } })),
  };
}
