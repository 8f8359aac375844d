/*
 * Shows the join drawer when the balance does not cover the fee, and takes the payment.
 * `AddCashView` chooses how to present the fee, `PayButton` starts `payEntryFee` for the missing
 * amount and hands it the ticket's `onJoin`, and `PaymentNote` tells what happens meanwhile. They
 * share the payment's state through providers keyed by `ticket.payment.payer`, not through props.
 */
import { useEffect } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import { BusyContent } from '../ui/controls/BusyContent.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { FeaturePauseGate } from '../wallet/balance/FeaturePauseGate.tsx';
import { MoneyWay } from '../wallet/balance/moneyStatus.tsx';
import { isPayBusyProvider, paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';
import { juspayPaymentInitNotifierProvider } from '../wallet/payment/paymentSdkSetUp.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { AnimatedFeeRow, DiscountedFeeRow, feeSize } from './DiscountedFeeRow.tsx';
import { type EntryFee, isMostlyBonus } from './entryFee.ts';
import { FiguresNotice } from './FiguresNotice.tsx';
import css from './JoinDrawer.module.css';
import { JoinDrawerBonusPanel } from './JoinDrawerBonusPanel.tsx';
import { PaymentNews } from './PaymentNews.tsx';
import { payEntryFee } from './payEntryFee.ts';
import type { Ticket } from './Ticket.ts';
import { useIsPaying } from './useFeePayment.ts';

interface AddCashProps {
  readonly ticket: Ticket;
  readonly fee: EntryFee;
}

/** The drawer of a player who is short of cash: one tap pays the difference and joins. */
export function AddCashView({ ticket, fee }: AddCashProps) {
  const say = useText();
  const container = useContainer();
  // Covers only the payment. The content below also stays busy while `ticket.isJoining`, so the
  // button does not come free between paying and being in.
  const isPaying = useIsPaying(ticket.payment.payer);
  // Begins the set-up when the drawer opens, so that it has a head start on the tap. It runs again
  // only if the container changes.
  useEffect(() => {
    // The payment tries again, and says why it cannot.
    container
      .notifier(juspayPaymentInitNotifierProvider)
      .initiateHyperSdk()
      .catch(() => {});
  }, [container]);

  // For a fee that is mostly bonus, the title names the entry fee and the line about insufficient
  // funds is dropped. Otherwise the title says how much is missing.
  const isFeeTheNews = isMostlyBonus(fee);
  const entry = formatAmount(fee.taken);
  // The fee row has three forms. A mostly-bonus fee with a price below the full one sets the
  // missing amount against the full fee. Otherwise, if less than the full fee is taken, say 20 of
  // 25, it shows 20 against 25. If all 25 are taken, there is nothing to compare and one plain
  // line is enough.
  return (
    <FeaturePauseGate feature="deposit" news={<PaymentNews ticket={ticket} />}>
      <BusyContent isBusy={isPaying || ticket.isJoining} note={<PaymentNote ticket={ticket} />}>
        <h2 className={classes(text.title, css.title)}>
          {isFeeTheNews ? (
            say('joinDrawer.entryFee')
          ) : (
            <MarkupText text={['joinDrawer.needMore', formatAmount(fee.missing)]} highlight={css.missing} />
          )}
        </h2>
        {!isFeeTheNews && (
          <p className={classes(text.soft, css.reason)}>{say('joinDrawer.insufficientFund')}</p>
        )}
        <JoinDrawerBonusPanel ticket={ticket}>
          {isFeeTheNews && fee.price < fee.full ? (
            <AnimatedFeeRow discounted={fee.missing} actual={fee.full} />
          ) : fee.taken < fee.full ? (
            <>
              <span className={text.bold}>{say('joinDrawer.entryFee')}</span>
              <DiscountedFeeRow discounted={fee.taken} actual={fee.full} />
            </>
          ) : (
            <MarkupText
              text={['joinDrawer.entry', entry]}
              className={classes(text.bold, css.entry)}
              style={feeSize(entry)}
              highlight={css.entryFee}
            />
          )}
        </JoinDrawerBonusPanel>
        <BonusUsedLine fee={fee} />
        {ticket.offer}
        <FiguresNotice ticket={ticket} />
        <PayButton ticket={ticket} fee={fee} />
        <PaymentNews ticket={ticket} />
        {ticket.rule && <div className={css.rule}>{ticket.rule}</div>}
      </BusyContent>
    </FeaturePauseGate>
  );
}

/** What has become of the player's money, from the checkout until they are in. */
function PaymentNote({ ticket }: { readonly ticket: Ticket }) {
  const say = useText();
  const { state, amount, error } = useProvider(paymentFlagsProvider({ owner: ticket.payment.payer }));
  // The checkout covers it until it has gone.
  if (state.kind === 'showingCheckoutUI') return say('walletScreen.waitingForBank');
  // The amount is on its way to the wallet, but no result is known yet, so the text must not say
  // that it was received.
  if (state.kind === 'waitingForResult') {
    return (
      <>
        <MoneyWay amount={amount} to="wallet" isStuck={false} className={css.paid} />
        {say('walletScreen.paymentStatus4')}
      </>
    );
  }
  // In any other state there is no payment to report, so only joining is worth a note. If the
  // ticket is not joining either, this gives false, which React renders as nothing.
  if (state.kind !== 'checkOutDone') return ticket.isJoining && say('joinDrawer.joining');
  // An error comes first even though the checkout is done, so that the player is not told that the
  // money was received. `error` is itself a key for `say`.
  return error ? say(error) : say('joinDrawer.received', formatAmount(amount));
}

/**
 * The label and the payment both use `fee.missing`, so the player is charged the amount on the
 * button.
 */
function PayButton({ ticket, fee }: AddCashProps) {
  const say = useText();
  const container = useContainer();
  const { payment, figures, onJoin } = ticket;
  // Read without an owner, unlike the flags in `PaymentNote`, so it is not tied to this ticket's
  // payer.
  const isPayBusy = useProvider(isPayBusyProvider);
  // While the figures load, the button is busy. Once they have failed and no payment is running,
  // it has no tap handler, so nobody pays an amount based on figures that did not arrive.
  return (
    <OutlinedButton
      width="wide"
      busy={isPayBusy || figures === 'loading'}
      button="addCashForJoinContest"
      properties={ticket.reports.addCash}
      onTap={
        figures === 'failed' && !isPayBusy
          ? undefined
          : () => payEntryFee(container, payment, fee.missing, onJoin)
      }
    >
      {say('joinDrawer.pay', formatAmount(fee.missing))}
    </OutlinedButton>
  );
}
