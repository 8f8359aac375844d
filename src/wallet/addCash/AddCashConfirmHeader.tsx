/*
 * Shows the amount of the add-cash payment in a line with the status role, which screen readers
 * announce when it appears. The amount comes from the payment flags kept under `ADD_CASH`, not
 * from the amount field that `chooseAmount` writes.
 */
import { useProvider } from '../../container/react.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { paymentFlagsProvider } from '../payment/paymentFlags.ts';
import css from './AddCashConfirmHeader.module.css';
import { ADD_CASH } from './addCashService.ts';

/** Says what is being paid until the checkout shows it. */
export function AddCashConfirmHeader() {
  const say = useText();
  const amount = useProvider(paymentFlagsProvider({ owner: ADD_CASH }), (flags) => flags.amount);
  return (
    <p className={css.header} role="status">
      <span className={text.bold}>{say('walletScreen.youAreAdding')}</span>
      <Money amount={amount} size="mid" className={text.green} />
    </p>
  );
}
