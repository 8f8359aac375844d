/*
 * Lays out the screen for adding cash and ties its state to one visit. `useVisit` puts the opening
 * amount and deal into the providers of `cashField.ts`; the bundles and the field then change that
 * amount, and the offer line and the pay bar read it back. A tap on the pay button hands over to
 * `addCash`, after which the payment flags of `ADD_CASH` decide what the foot shows and whether
 * the player is visible. The sections share no props for this: the container is their only link.
 */
import { useEffect, useLayoutEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { FeaturePauseGate } from '../balance/FeaturePauseGate.tsx';
import { DepositNews } from '../payment/DepositNews.tsx';
import { juspayPaymentNotifierProvider } from '../payment/juspayPayment.ts';
import { isPayBusyProvider, paymentFlagsProvider } from '../payment/paymentFlags.ts';
import { juspayPaymentInitNotifierProvider } from '../payment/paymentSdkSetUp.ts';
import { useDepositsOnTheirWay } from '../payment/useDepositsOnTheirWay.ts';
import { useTransactionStatus } from '../payment/useTransactionStatus.tsx';
import { AddCashConfirmHeader } from './AddCashConfirmHeader.tsx';
import css from './AddCashScreen.module.css';
import { AmountField } from './AmountField.tsx';
import { ADD_CASH, addCash, clearFinishedPayment } from './addCashService.ts';
import { CashBundles } from './CashBundles.tsx';
import { cashBackProvider, cashFieldDataProvider, chooseAmount, openCashField } from './cashField.ts';
import { DepositFigures } from './DepositFigures.tsx';
import { OfferLine } from './OfferLine.tsx';
import { PaymentMethods } from './PaymentMethods.tsx';
import { openingAmount } from './parseAmount.ts';

/**
 * The names repeat those used by `AddCashScreen`, `Player` and `PaymentMethods`, so a picture
 * exchanged there has to be exchanged here too.
 */
export const firstPictures: readonly PictureName[] = [
  'places/terrace_low.webp',
  'people/peek_glad.svg',
  'wallet/gpay.webp',
  'wallet/phonepe.webp',
  'wallet/paytm.webp',
  'wallet/upi.webp',
  'things/lock.svg',
];

export default function AddCashScreen() {
  const say = useText();
  useVisit();
  useTransactionStatus(ADD_CASH);
  // One element for two uses: the gate receives it as a prop, and the page shows it among its own
  // content.
  const header = <PageHeader title={say('walletScreen.addCash')} />;
  return (
    <FeaturePauseGate feature="deposit" header={header} news={<DepositNews />}>
      <ScrollPage contentClassName={css.content} foot={<PayBar />}>
        <Place name="places/terrace_low.webp" height={330} />
        {header}
        <Player />
        <Board className={css.choice}>
          <CashBundles />
          <Amount />
          <OfferLine />
        </Board>
        <AfterPaint>
          <DepositFigures />
          <PaymentMethods />
        </AfterPaint>
      </ScrollPage>
    </FeaturePauseGate>
  );
}

/** Hidden after a successful payment, when the status sheet shows them celebrating. */
function Player() {
  // Both conditions are needed: a checkout that is done without success leaves the player in
  // place.
  const isCelebrating = useProvider(
    paymentFlagsProvider({ owner: ADD_CASH }),
    ({ state }) => state.kind === 'checkOutDone' && state.status === 'success',
  );
  return !isCelebrating && <Picture name="people/peek_glad.svg" className={css.player} />;
}

/** Amount and offer belong to one visit, and a payment that has not been ordered yet ends with it. */
function useVisit(): void {
  const container = useContainer();
  const { extra } = useRoute('addCash');
  // A layout effect runs before the browser paints, so the field is not seen with an empty amount
  // first. New route arguments run the cleanup and then this again, which replaces both amount and
  // deal.
  useLayoutEffect(() => {
    const deal = extra?.carouselDeal;
    // A prefilled amount goes before the deal's minimum, and both are rounded up to whole rupees:
    // a prefill of 49.50 opens with 50, and without a prefill a deal from 100 opens with 100.
    openCashField(container, openingAmount(extra?.prefillAmount, deal), deal);
    // Called without arguments, this sets the amount to null and the opened deal to undefined, so
    // the next visit inherits neither.
    return () => openCashField(container);
  }, [container, extra]);
  // Kept apart from the effect above because it depends on the container alone. If it also
  // depended on `extra`, new route arguments during a visit would report the owner as closed while
  // the screen is still there.
  useEffect(() => {
    clearFinishedPayment(container);
    // The first payment tries again, and says why it cannot.
    container
      .notifier(juspayPaymentInitNotifierProvider)
      .initiateHyperSdk()
      .catch(() => {});
    return () => container.notifier(juspayPaymentNotifierProvider).ownerClosed(ADD_CASH);
  }, [container]);
}

/**
 * The field gets its value from the shared amount, so a tapped bundle appears here as well. An
 * empty field gives the amount null, which has no cashback, and the tag stays away.
 */
function Amount() {
  const say = useText();
  const container = useContainer();
  const amount = useProvider(cashFieldDataProvider);
  const hasOffer = useProvider(cashBackProvider({ amount }), (cashBack) => cashBack > NO_MONEY);
  // Typing counts as a new choice just as tapping a bundle does, so both clear the finished
  // payment before they set the amount.
  const type = (typed: Paise | null) => {
    clearFinishedPayment(container);
    chooseAmount(container, typed);
  };
  return (
    <section className={css.amount}>
      <h2 className={text.head}>{say('walletScreen.enterCustomAmount')}</h2>
      <AmountField amount={amount} onChange={type} hint={say.plain('walletScreen.addCash')} />
      {hasOffer && (
        <span className={css.applied}>
          <Tag kind="green">{say('walletScreen.offerApplied')}</Tag>
        </span>
      )}
    </section>
  );
}

/**
 * The line above the button follows `step`, which holds one kind at a time, so the amount and the
 * wait for the bank are never shown together. `isBusy` is read separately and without an owner; it
 * drives the button and keeps the deposit news back.
 */
function PayBar() {
  const say = useText();
  const container = useContainer();
  const { extra } = useRoute('addCash');
  // An empty field and a typed 0 both end as no money. The button then has no tap handler and its
  // label names no amount, so `addCash` is not called with zero from here.
  const amount = useProvider(cashFieldDataProvider) ?? NO_MONEY;
  const hasAmount = amount > NO_MONEY;
  const isBusy = useProvider(isPayBusyProvider);
  const step = useProvider(paymentFlagsProvider({ owner: ADD_CASH }), ({ state }) => state.kind);
  useDepositsOnTheirWay();
  return (
    <div className={css.foot}>
      {step === 'creatingOrder' && <AddCashConfirmHeader />}
      {step === 'showingCheckoutUI' && (
        <p className={classes(text.bold, css.wait)} role="status">
          {say('walletScreen.waitingForBank')}
        </p>
      )}
      <OutlinedButton
        width="wide"
        busy={isBusy}
        onTap={hasAmount ? () => addCash(container, extra?.carouselDeal) : undefined}
      >
        {hasAmount ? say('joinDrawer.pay', formatAmount(amount)) : say('pay')}
      </OutlinedButton>
      {!isBusy && <DepositNews />}
    </div>
  );
}
