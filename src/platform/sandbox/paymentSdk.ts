import { createListeners } from '../../value/listeners.ts';
import type { PaymentSdkCall, PaymentSdkPort } from '../paymentSdk.ts';
import { CANCEL, type Ending } from './checkout/endings.ts';
import { answerAs } from './phone.ts';

const listeners = createListeners<[PaymentSdkCall]>();
const listener = (method: string, data = '') => listeners.notify({ method, data });

let isInitialised = false;
let close: (() => void) | undefined;

async function end({ result }: Ending, settled?: Promise<unknown>): Promise<void> {
  // At once: Back does not cancel what has been paid.
  close = undefined;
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
      close?.();
      close = openCheckout(order, end);
      listener('hide_loader');
    }),
  async onBackPress() {
    if (!close) return false;
    close();
    end(CANCEL);
    return true;
  },
  onCall: listeners.subscribe,
};
