import { createListeners } from '../../value/listeners.ts';
import type { PaymentSdkCall, PaymentSdkPort } from '../paymentSdk.ts';
import type { Ending } from './checkout/endings.ts';
import type { OpenCheckout } from './checkout/openCheckout.tsx';
import { answerAs } from './phone.ts';

const listeners = createListeners<[PaymentSdkCall]>();
const listener = (method: string, data = '') => listeners.notify({ method, data });

let isInitialised = false;
let checkout: OpenCheckout | undefined;

async function end({ result }: Ending, settled?: Promise<unknown>): Promise<void> {
  // At once: Back does not cancel what has been paid.
  checkout = undefined;
  await settled;
  if (result !== undefined) listener('process_result', result);
}

/** The payment provider's part is played by a page with a button for each way a payment can go. */
export const paymentSdk: PaymentSdkPort = {
  isInitialised: () => answerAs('paymentSdk', () => isInitialised),
  initiate: () =>
    answerAs('paymentSdk', () => {
      isInitialised = true;
      queueMicrotask(() => listener('initiate_result'));
    }),
  process: (order) =>
    answerAs('paymentSdk', async () => {
      const { openCheckout } = await import('./checkout/openCheckout.tsx');
      checkout?.close();
      checkout = openCheckout(order, end);
      listener('hide_loader');
    }),
  async onBackPress() {
    if (!checkout) return false;
    checkout.cancel();
    return true;
  },
  onCall: listeners.subscribe,
};
