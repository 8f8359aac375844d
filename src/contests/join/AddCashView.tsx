/*
 * Draws the drawer for an entry whose fee has a missing part, and starts the payment that covers
 * it. AddCashView picks one of two layouts, sets up the payment SDK when it appears, and hands its
 * props on to PayButton. Both components read the payment flags under the same owner,
 * payerOf(contest): isLoading covers the whole view, while isPayBusy and error concern only the
 * button and the text below it. A tap goes to payEntryFee, which is given onJoin along with the
 * contest.
 */
import { useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { BusyContent } from '../../ui/controls/BusyContent.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatAmount, formatTruncatedAmount } from '../../ui/text/formatAmount.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { FeaturePauseGate } from '../../wallet/balance/FeaturePauseGate.tsx';
import { paymentFlagsProvider } from '../../wallet/payment/paymentFlags.ts';
import { juspayPaymentInitNotifierProvider } from '../../wallet/payment/paymentSdkSetUp.ts';
import { isMostlyBonus } from '../rules/entryFee.ts';
import { isSpecialSlot } from '../rules/slots.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { AnimatedFeeRow, feeSize } from './DiscountedFeeRow.tsx';
import { FiguresNotice } from './FiguresNotice.tsx';
import { HeadsUpCommitmentNote } from './HeadsUpCommitmentNote.tsx';
import css from './JoinDrawer.module.css';
import type { EntryViewProps } from './JoinDrawer.tsx';
import { JoinDrawerBonusPanel } from './JoinDrawerBonusPanel.tsx';
import { joinProperties } from './joinProperties.ts';
import { payEntryFee, payerOf } from './payEntryFee.ts';
import { SpecialSupplyBanner } from './SpecialSupplyBanner.tsx';

/** The drawer of a player who is short of cash: one tap pays the difference and takes him in. */
export function AddCashView(props: EntryViewProps) {
  const { contest, slot, figures, onReload } = props;
  const say = useText();
  const container = useContainer();
  // The owner must be the one PayButton uses, or the cover and the button would follow different
  // payments.
  const isLoading = useProvider(
    paymentFlagsProvider({ owner: payerOf(contest) }),
    (flags) => flags.isLoading,
  );
  // Runs on mount, and again only if the container changes. Nothing here waits for the result, and
  // the empty catch keeps a failed set-up from becoming an unhandled rejection.
  useEffect(() => {
    // The payment tries again, and says why it cannot.
    container
      .notifier(juspayPaymentInitNotifierProvider)
      .initiateHyperSdk()
      .catch(() => {});
  }, [container]);

  const { fee } = contest;
  // Decides the title, the reason line and the panel together. When true, the title is neutral and
  // the panel sets the missing amount against the full fee. When false, the title names the
  // missing amount and the panel shows the full fee. Mixing the two would name the missing amount
  // twice above the button, or not at all.
  const isFeeTheNews = isMostlyBonus(fee);
  // Kept in a variable because feeSize must measure the very string that is displayed.
  const shortFee = formatTruncatedAmount(fee.full);
  return (
    <FeaturePauseGate feature="deposit">
      <BusyContent isBusy={isLoading}>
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
        <JoinDrawerBonusPanel fee={fee} slot={slot}>
          {isFeeTheNews ? (
            <AnimatedFeeRow discounted={fee.missing} actual={fee.full} />
          ) : (
            <MarkupText
              text={['joinDrawer.entry', shortFee]}
              className={classes(text.bold, css.entry)}
              style={feeSize(shortFee)}
              highlight={css.entryFee}
            />
          )}
        </JoinDrawerBonusPanel>
        <BonusUsedLine fee={fee} />
        {isSpecialSlot(slot) && <SpecialSupplyBanner slot={slot} />}
        <FiguresNotice figures={figures} onReload={onReload} />
        <PayButton {...props} />
        <div className={css.rule}>
          <HeadsUpCommitmentNote contest={contest} />
        </div>
      </BusyContent>
    </FeaturePauseGate>
  );
}

/** With what went wrong below it, until the next payment. */
function PayButton({ contest, figures, isJoining, onJoin }: EntryViewProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { isPayBusy, error } = useProvider(paymentFlagsProvider({ owner: payerOf(contest) }));
  // Failed figures leave the button without a handler, so the way on is the retry in
  // FiguresNotice. In the message below, the amount is tested against undefined, so an amount of
  // zero is still passed on.
  return (
    <>
      <OutlinedButton
        width="wide"
        busy={isPayBusy || isJoining || figures === 'loading'}
        button="addCashForJoinContest"
        properties={joinProperties(contest)}
        onTap={figures === 'failed' && !isPayBusy ? undefined : () => payEntryFee(container, contest, onJoin)}
      >
        {say('joinDrawer.pay', formatAmount(contest.fee.missing))}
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
