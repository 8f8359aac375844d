import { createRoot } from 'react-dom/client';
import { control } from '../control.ts';
import { Checkout } from './Checkout.tsx';
import type { Ending } from './endings.ts';

interface Order {
  readonly payload: { readonly orderId: string; readonly amount: string };
}

const settle = ({ payload }: Order, { outcome }: Ending) =>
  outcome && control('settleDeposit', { depositID: payload.orderId, ...outcome });

/** Lays the page over the whole app until somebody has chosen. Returns how to take it away. */
export function openCheckout(order: object, onEnd: (ending: Ending) => void): () => void {
  const stage = document.getElementById('stage') ?? document.body;
  const covered = [...stage.children].filter(
    (child): child is HTMLElement => child instanceof HTMLElement && !child.inert,
  );
  const place = document.createElement('div');
  const root = createRoot(place);
  const close = () => {
    for (const child of covered) child.inert = false;
    root.unmount();
    place.remove();
  };
  const choose = async (ending: Ending) => {
    close();
    // The bank knows before the app is told.
    await settle(order as Order, ending);
    onEnd(ending);
  };
  for (const child of covered) child.inert = true;
  stage.append(place);
  root.render(<Checkout amount={(order as Order).payload.amount} onChoose={choose} />);
  return close;
}
