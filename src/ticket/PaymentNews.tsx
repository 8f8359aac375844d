import { useProvider } from '../container/react.ts';
import { useNavigation } from '../navigation/navigation.ts';
import { classes } from '../ui/classes.ts';
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../ui/text/formatAmount.ts';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';
import css from './JoinDrawer.module.css';
import type { Ticket } from './Ticket.ts';

/** Where the money is that was paid for an entry, or what went wrong with it, as long as the player is not in. */
export function PaymentNews({ ticket: { payment, isOut } }: { readonly ticket: Ticket }) {
  const say = useText();
  const navigation = useNavigation();
  const { isBooked, amount, error } = useProvider(paymentFlagsProvider({ owner: payment.payer }));
  if (!isOut) return null;
  if (isBooked) {
    return (
      <p className={classes(text.small, text.green, css.trouble)} role="status">
        {say('walletScreen.booked', formatAmount(amount))}
      </p>
    );
  }
  if (!error) return null;
  return (
    <p className={classes(text.small, text.red, css.trouble)} role="alert">
      {say(error.key, ...(error.amount === undefined ? [] : [formatAmount(error.amount)]))}
      {error.isOpen && (
        <TrackedTapArea hasText onTap={() => navigation.go('cash_transactions')} className={css.link}>
          {say('walletScreen.depositStatus')}
        </TrackedTapArea>
      )}
    </p>
  );
}
