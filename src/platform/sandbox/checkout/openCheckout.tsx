import { control } from '../control.ts';
import { coverApp } from '../coverApp.ts';
import { Checkout } from './Checkout.tsx';
import type { Ending } from './endings.ts';

interface Order {
  readonly payload: { readonly orderId: string; readonly amount: string };
}

const settle = ({ payload }: Order, { outcome }: Ending) =>
  outcome && control('settleDeposit', { depositID: payload.orderId, ...outcome });

/** Lays the page over the whole app until somebody has chosen. Returns how to take it away. */
export function openCheckout(order: object, onEnd: (ending: Ending) => void): () => void {
  const choose = async (ending: Ending) => {
    close();
    // The bank knows before the app is told.
    await settle(order as Order, ending);
    onEnd(ending);
  };
  const close = coverApp(<Checkout amount={(order as Order).payload.amount} onChoose={choose} />);
  return close;
}
