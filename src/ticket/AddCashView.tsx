import { useEffect, useEffectEvent } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { useNavigation } from '../navigation/navigation.ts';
import { classes } from '../ui/classes.ts';
import { BusyContent } from '../ui/controls/BusyContent.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { FeaturePauseGate } from '../wallet/balance/FeaturePauseGate.tsx';
import { MoneyWay } from '../wallet/balance/moneyStatus.tsx';
import { paymentFlagsProvider } from '../wallet/payment/paymentFlags.ts';
import { juspayPaymentInitNotifierProvider } from '../wallet/payment/paymentSdkSetUp.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { AnimatedFeeRow, DiscountedFeeRow, feeSize } from './DiscountedFeeRow.tsx';
import { type EntryFee, isMostlyBonus } from './entryFee.ts';
import { FiguresNotice } from './FiguresNotice.tsx';
import css from './JoinDrawer.module.css';
import { JoinDrawerBonusPanel } from './JoinDrawerBonusPanel.tsx';
import { payEntryFee } from './payEntryFee.ts';
import type { Ticket } from './Ticket.ts';

const LOOK_FOR_MONEY_EVERY_MS = 10_000;

interface AddCashProps {
  readonly ticket: Ticket;
  readonly fee: EntryFee;
}

/** The drawer of a player who is short of cash: one tap pays the difference and joins. */
export function AddCashView({ ticket, fee }: AddCashProps) {
  const say = useText();
  const container = useContainer();
  const { isLoading, isAwaitingCredit } = useProvider(paymentFlagsProvider({ owner: ticket.payment.payer }));
  useEffect(() => {
    // The payment tries again, and says why it cannot.
    container
      .notifier(juspayPaymentInitNotifierProvider)
      .initiateHyperSdk()
      .catch(() => {});
  }, [container]);

  const isFeeTheNews = isMostlyBonus(fee);
  const entry = formatAmount(fee.taken);
  return (
    <FeaturePauseGate feature="deposit">
      <BusyContent
        isBusy={isLoading || isAwaitingCredit || ticket.isJoining}
        note={<PaymentNote ticket={ticket} />}
      >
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
        {ticket.rule && <div className={css.rule}>{ticket.rule}</div>}
      </BusyContent>
    </FeaturePauseGate>
  );
}

/** What has become of the player's money, from the checkout until they are in. */
function PaymentNote({ ticket }: { readonly ticket: Ticket }) {
  const say = useText();
  const { state, amount, error } = useProvider(paymentFlagsProvider({ owner: ticket.payment.payer }));
  if (state.kind === 'waitingForResult') {
    return (
      <>
        <MoneyWay amount={amount} to="wallet" isStuck={false} className={css.paid} />
        {say('walletScreen.paymentStatus4')}
      </>
    );
  }
  if (state.kind !== 'checkOutDone') return ticket.isJoining && say('joinDrawer.joining');
  return error ? say(error.key) : say('joinDrawer.received', formatAmount(amount));
}

/** With what went wrong below it, until the next payment. */
function PayButton({ ticket, fee }: AddCashProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { payment, figures, onJoin, onReload } = ticket;
  const { isPayBusy, error } = useProvider(paymentFlagsProvider({ owner: payment.payer }));
  const reload = useEffectEvent(onReload);
  const isUnderWay = error?.isOpen === true;
  // Once a late deposit has come, nothing is missing any more.
  useEffect(() => {
    if (!isUnderWay) return undefined;
    const timer = setInterval(() => reload(), LOOK_FOR_MONEY_EVERY_MS);
    return () => clearInterval(timer);
  }, [isUnderWay]);
  return (
    <>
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
      {error && (
        <p className={classes(text.small, text.red, css.trouble)} role="alert">
          {say(error.key, ...(error.amount === undefined ? [] : [formatAmount(error.amount)]))}
          {error.isOpen && (
            <TrackedTapArea hasText onTap={() => navigation.go('cash_transactions')} className={css.link}>
              {say('walletScreen.depositStatus')}
            </TrackedTapArea>
          )}
        </p>
      )}
    </>
  );
}
