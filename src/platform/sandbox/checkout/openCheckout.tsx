import { control } from '../control.ts';
import { coverApp } from '../coverApp.ts';
import { Checkout } from './Checkout.tsx';
import { CANCEL, type Ending } from './endings.ts';

interface Order {
  readonly payload: { readonly orderId: string; readonly amount: string };
}

export interface OpenCheckout {
  /** Closes it without a result. */
  readonly close: () => void;
  readonly cancel: () => void;
}

const settle = ({ payload }: Order, { outcome }: Ending) =>
  outcome && control('settleDeposit', { depositID: payload.orderId, ...outcome });

/** Covers the app with the checkout until an ending is chosen. `settled` resolves once the bank knows the outcome. */
export function openCheckout(
  order: object,
  onEnd: (ending: Ending, settled: Promise<unknown> | undefined) => void,
): OpenCheckout {
  const choose = (ending: Ending) => {
    close();
    onEnd(ending, settle(order as Order, ending));
  };
  const close = coverApp(<Checkout amount={(order as Order).payload.amount} onChoose={choose} />);
  return { close, cancel: () => choose(CANCEL) };
}
