import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import { type EffectsOf, MachineNotifier } from '../../api/machine.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { CreateJuspayOrderOpts } from '../../models/inputs.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import type { PaymentSdkCall } from '../../platform/paymentSdk.ts';
import { platformProvider } from '../../platform/platform.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { type TextKey, textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { openPerfTiming } from '../../services/log/perfTiming.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { bannerCarouselNotifierProvider } from '../bannerCarousel.ts';
import { createJuspayOrderForRMG, getDepositDetail } from '../operations.ts';
import { haveOrderChecked, noteOrderInCheckout, orderLeftInCheckout } from './orderInCheckout.ts';
import type { PaymentStatusEnum } from './PaymentState.ts';
import {
  isPaying,
  type PaymentEffect,
  type PaymentEvent,
  type PaymentFlow,
  paymentMachine,
} from './paymentMachine.ts';
import { juspayPaymentInitNotifierProvider } from './paymentSdkSetUp.ts';
import { readSdkResult } from './sdkResult.ts';

/** What somebody wants paid, and what comes of it. */
export interface PaymentRequest {
  /** The name of the view that asks; `paymentFlagsProvider({ owner })` tells it how things stand. */
  readonly owner: string;
  readonly amount: Paise;
  readonly bundleID?: string | undefined;
  readonly dealIDs?: readonly string[] | undefined;
  /** Go with the event that tells how the payment ended. */
  readonly propertiesOf?: (status: PaymentStatusEnum) => Attributes;
  /** Told once how the payment ended, before the money is in the wallet. */
  readonly onEnd?: (status: PaymentStatusEnum, amount: Paise) => void;
  /** What the money is for. Left out when it is just for the wallet. */
  readonly fee?: {
    /** Reads the split anew: does the wallet hold enough now? */
    readonly isCovered: () => Promise<boolean>;
    /** Called once, when it does. Tells of its own failures. */
    readonly join: () => void;
  };
}

const ENDED: Partial<
  Record<PaymentStatusEnum, 'walletAddCashSuccess' | 'walletAddCashFailed' | 'walletAddCashCancelled'>
> = {
  success: 'walletAddCashSuccess',
  failed: 'walletAddCashFailed',
  canceled: 'walletAddCashCancelled',
};

/** For players who have closed what they paid from. */
const NEWS: Partial<Record<PaymentStatusEnum, TextKey>> = {
  success: 'walletScreen.paymentStatus1',
  timeOut: 'walletScreen.paymentStatus',
  failed: 'walletScreen.paymentStatus2',
};

const describe = (error: unknown, ref: Reader) => ({
  error: failureText(error, ref),
  trace: (error instanceof Error && error.stack) || '',
});

/** One payment at a time, for all views. */
class JuspayPaymentNotifier extends MachineNotifier<PaymentFlow, PaymentEvent, PaymentEffect> {
  protected readonly machine = paymentMachine;
  protected readonly effects: EffectsOf<PaymentEvent, PaymentEffect> = {
    order: (_, isWanted) => this.#order(isWanted),
    openCheckout: ({ sdkPayload }) => this.#openCheckout(sdkPayload),
    readDeposit: () => this.#readDeposit('depositRead'),
    glance: () => {
      // The checkout may have gone without a word.
      haveOrderChecked(this.ref, this.state.deposit?.id, { isOpen: true });
      return this.#readDeposit('glanced');
    },
    readWallet: () =>
      this.#read('updating user rmgWallet', async () => ({
        kind: 'walletRead',
        total: await this.#readTotal(),
      })),
    readSplit: async () => {
      // A failed read counts as not covered; the next tick asks again.
      const isCovered = await this.#request?.fee?.isCovered().catch(() => false);
      return { kind: 'splitRead', isCovered: isCovered ?? false };
    },
    join: () => void this.#request?.fee?.join(),
    moneyHasMoved: () => moneyHasMoved(this.ref),
    tellArrived: () => this.#tell('walletScreen.paymentStatus1'),
    tellLate: () => this.#tell('walletScreen.addfund'),
    showReason: ({ reason }) => showMessage(this.ref, reason),
    end: ({ status, reason }) => this.#end(status, reason),
  };
  #request: PaymentRequest | undefined;
  /** Of the deposit that is waited for. It may be from before the request. */
  #orderedBy: PaymentRequest | undefined;
  #stopListening = () => {};
  #giveBackKey: (() => void) | undefined;
  #stopTiming = (_error?: string): void => {};

  override build(): PaymentFlow {
    this.ref.onDispose(() => {
      this.#stopListening();
      this.#giveBackKey?.();
      this.#stopTiming('Payment was left');
    });
    const left = orderLeftInCheckout(this.ref);
    if (left) this.ref.afterBuild(() => haveOrderChecked(this.ref, left).then(() => moneyHasMoved(this.ref)));
    return super.build();
  }

  /** Pays, unless a payment is under way. */
  createOrder(request: PaymentRequest): void {
    const { owner, amount, fee } = request;
    if (!(amount > NO_MONEY)) {
      showMessage(this.ref, this.ref.read(textsProvider)('walletScreen.invalidAmount'));
      return;
    }
    if (isPaying(this.state)) return;
    this.#request = request;
    this.dispatch({ kind: 'started', owner, amount, joins: !!fee });
  }

  /** Orders the same once more, after it has failed. */
  payAgain(): void {
    if (this.#request) this.createOrder(this.#request);
  }

  /** Asks the server once more, after it has taken too long. */
  startStatusPolling(): void {
    this.dispatch({ kind: 'retried' });
  }

  /** For a view that opens or lets something else be chosen: a finished payment of its own is forgotten. */
  clear(owner: string): void {
    this.dispatch({ kind: 'cleared', owner });
  }

  /** For a view that is closed. If its payment has not ended yet, nothing is joined afterwards. */
  ownerClosed(owner: string): void {
    const { phase } = this.state;
    this.dispatch({ kind: 'ownerClosed', owner });
    if (phase === 'checkout' && this.state.phase === 'confirming')
      haveOrderChecked(this.ref, this.state.deposit?.id);
  }

  /**
   * For a player who may not join any more. What they have paid is booked all the same, and a message tells them where
   * it is.
   */
  joinNothing(): void {
    this.dispatch({ kind: 'joinBarred' });
  }

  /**
   * Back, while the checkout should be showing: it closes neither a page nor a drawer. When the checkout does not
   * take it, it is gone without a word, and the server is asked.
   */
  async onBackPress(): Promise<void> {
    const number = this.#number();
    const { paymentSdk } = this.ref.read(platformProvider);
    const isTaken = await paymentSdk.onBackPress().catch(() => false);
    if (isTaken) return;
    haveOrderChecked(this.ref, this.state.deposit?.id);
    this.dispatch({ kind: 'backIgnored', number });
  }

  protected override onState({ state, phase }: PaymentFlow, former: PaymentFlow): void {
    if (state !== former.state) appLogger.debug(`Payment state changed to ${state.kind}`);
    if (phase !== 'checkout') {
      this.#giveBackKey?.();
      this.#giveBackKey = undefined;
    } else if (!this.#giveBackKey) {
      const router = this.ref.read(openRouterProvider);
      this.#giveBackKey = router?.navigation.coverBackKey(() => this.onBackPress());
    }
  }

  #handleSdkCall({ method, data }: PaymentSdkCall, number: number): void {
    appLogger.debug(`Juspay hyperSDKCallbackHandler got methodCall: ${method}`);
    if (method === 'hide_loader') this.dispatch({ kind: 'checkoutShown', number });
    if (method !== 'process_result') return;
    haveOrderChecked(this.ref, this.state.deposit?.id);
    const { says, isError, isKnown, errorCode, ...payload } = readSdkResult(data);
    const { status } = payload;
    if (!isKnown) {
      const unknown = new Error(`Unknown status "${status}"`);
      reportFailure(this.ref, 'parsing hyper sdk process result', unknown);
    }
    if (isError) trackEvent(this.ref, 'jusPayPaymentFailed', { ...payload, errorCode });
    else if (status === 'charged') trackEvent(this.ref, 'jusPayPaymentSuccessful', payload);
    this.dispatch({ kind: 'sdkAnswered', number, says, status });
  }

  async #order(isWanted: () => boolean): Promise<PaymentEvent | undefined> {
    const { amount = NO_MONEY, bundleID, dealIDs } = this.#request ?? {};
    const stopTiming = openPerfTiming(this.ref, 'addCash', {
      amount: toRupees(amount),
      dealIDs: dealIDs?.join(),
      bundleID,
    });
    this.#stopTiming = stopTiming;
    try {
      await this.ref.notifier(juspayPaymentInitNotifierProvider).initiateHyperSdk();
      if (!isWanted()) return undefined;
      const opts = CreateJuspayOrderOpts({ amount, dealIDs, bundleID });
      const [{ sdkPayload, depositID: depositId }, total] = await Promise.all([
        this.ref.read(apiProvider).send(createJuspayOrderForRMG, { opts }),
        // What is held may be old, and a prize from before would pass for this deposit.
        this.#readTotal().catch(() => undefined),
      ]);
      appLogger.debug(`Juspay order: ${depositId}`);
      return { kind: 'accepted', depositId, total, sdkPayload: Object(sdkPayload) };
    } catch (error) {
      const failure = this.#fail('creating', error);
      const say = this.ref.read(textsProvider);
      const reason = say('walletScreen.notOrdered', failure.error.replace(/[.।]$/, ''));
      return { kind: 'refused', ...failure, error: reason };
    } finally {
      if (!isWanted()) stopTiming('Payment was left');
    }
  }

  async #openCheckout(sdkPayload: object): Promise<PaymentEvent | undefined> {
    const number = this.#number();
    const { paymentSdk } = this.ref.read(platformProvider);
    this.#orderedBy = this.#request;
    noteOrderInCheckout(this.ref, this.state.deposit?.id ?? '');
    this.#stopListening();
    this.#stopListening = paymentSdk.onCall((call) => this.#handleSdkCall(call, number));
    try {
      await paymentSdk.process(sdkPayload);
      return undefined;
    } catch (error) {
      return { kind: 'checkoutFailed', number, ...this.#fail('processing', error) };
    }
  }

  #fail(action: 'creating' | 'processing', error: unknown) {
    this.#stopTiming(`Error ${action} order`);
    reportFailure(this.ref, `${action} juspay order`, error);
    return describe(error, this.ref);
  }

  #readDeposit(kind: 'depositRead' | 'glanced'): Promise<PaymentEvent> {
    return this.#read('reading a deposit', async () => {
      const id = this.state.deposit?.id ?? '';
      const { state } = await this.ref.read(apiProvider).send(getDepositDetail, { id });
      return { kind, state };
    });
  }

  async #read(action: string, read: () => Promise<PaymentEvent>): Promise<PaymentEvent> {
    try {
      return await read();
    } catch (error) {
      reportFailure(this.ref, action, error);
      return { kind: 'unread', ...describe(error, this.ref) };
    }
  }

  async #readTotal(): Promise<Paise> {
    return (await this.ref.notifier(walletStateNotifierProvider).updateTotalRupees()).rmgRupees;
  }

  #end(status: PaymentStatusEnum, reason: string | undefined): void {
    appLogger.verbose(`Checkout done with status ${status}`);
    this.#stopTiming(reason);
    this.ref.invalidate(getLastThreeTransactionProvider);
    // Some offers are for the first deposit only.
    if (status === 'success') this.ref.invalidate(bannerCarouselNotifierProvider);
    // An earlier deposit may have come while this checkout was open.
    else moneyHasMoved(this.ref);
    const event = ENDED[status];
    if (event) trackEvent(this.ref, event, this.#orderedBy?.propertiesOf?.(status));
    const news = this.state.payment?.isLeft ? NEWS[status] : undefined;
    if (news) this.#tell(news);
    this.#request?.onEnd?.(status, this.#amount());
  }

  #tell(news: TextKey): void {
    showMessage(this.ref, this.ref.read(textsProvider)(news, formatAmount(this.#amount())));
  }

  /** Of a payment that is done. */
  #amount(): Paise {
    const { state } = this.state;
    return state.kind === 'checkOutDone' ? state.amount : NO_MONEY;
  }

  #number = () => this.state.payment?.number ?? 0;
}

export const juspayPaymentNotifierProvider = notifierProvider(
  'juspayPaymentNotifierProvider',
  JuspayPaymentNotifier,
  { keepAlive: true },
);
