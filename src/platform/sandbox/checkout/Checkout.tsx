/*
 * Draws the checkout with the amount and a button for each of `ENDINGS`. It keeps no state:
 * `onChoose` gets the whole ending, and `openCheckout` closes the view and settles the order.
 */
import css from './Checkout.module.css';
import { ENDINGS, type Ending } from './endings.ts';

export function Checkout({ amount, onChoose }: { amount: string; onChoose: (ending: Ending) => void }) {
  return (
    <section role="dialog" aria-modal="true" aria-label="Checkout" className={css.checkout}>
      <h1>Sandbox Payments</h1>
      <output aria-label="Amount">₹{amount}</output>
      {ENDINGS.map((ending) => (
        <button key={ending.label} type="button" onClick={() => onChoose(ending)}>
          {ending.label}
        </button>
      ))}
    </section>
  );
}
