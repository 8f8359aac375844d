import { useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { DepositNews } from '../wallet/payment/DepositNews.tsx';
import notice from '../wallet/payment/notice.module.css';
import { paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';
import type { Ticket } from './Ticket.ts';

/** Where the player's money is, or else what went wrong with the last payment for this entry, while they are not in. */
export function PaymentNews({ ticket: { payment, isOut } }: { readonly ticket: Ticket }) {
  const say = useText();
  const error = useProvider(paymentFlagsProvider({ owner: payment.payer }), (flags) => flags.error);
  if (!isOut) return null;
  const failure = error && (
    <p className={classes(text.small, text.red, notice.notice)} role="alert">
      {say(error)}
    </p>
  );
  return <DepositNews otherwise={failure} />;
}
