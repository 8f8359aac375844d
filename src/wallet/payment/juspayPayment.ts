import { apiProvider } from '../../api/client.ts';
import { failureText } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { CreateJuspayOrderOpts } from '../../models/inputs.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import type { PaymentSdkCall } from '../../platform/paymentSdk.ts';
import { platformProvider } from '../../platform/platform.ts';
import { analyticsServiceProvider, trackEvent } from '../../services/analytics.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { textsProvider } from '../../services/localization.ts';
import { appLogger } from '../../services/log.ts';
import { onReturn } from '../../services/onReturn.ts';
import { startPerfTiming, stopPerfTiming, stopPerfTimingWithError } from '../../services/perfTiming.ts';
import { showMessage, showWords } from '../../ui/layers/messages.ts';
import { NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { createJuspayOrderForRMG, getDepositDetail, startPollingJuspayOrderStatus } from '../operations.ts';
import type { PaymentStatusEnum } from './PaymentState.ts';
import {
  isRunning,
  NO_PAYMENT,
  next,
  type PaymentEffect,
  type PaymentEvent,
  type PaymentFlow,
  PERIOD,
} from './paymentFlow.ts';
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

const describe = (error: unknown) => ({
  error: failureText(error),
  trace: (error instanceof Error && error.stack) || '',
});

/** Carries out what `next` decides. One payment at a time, whoever asks for it. */
class JuspayPaymentNotifier extends Notifier<PaymentFlow> {
  #request: PaymentRequest | undefined;
  /** Of the deposit that is waited for. It may be from before the request. */
  #orderedBy: PaymentRequest | undefined;
  /** Of the order, for the SDK only. It holds tokens, so no state keeps it. */
  #sdkPayload: object = {};
  #timer: ReturnType<typeof setInterval> | undefined;
  #stopListening = () => {};
  #giveBackKey: (() => void) | undefined;
  #isCurrent = () => false;

  build(): PaymentFlow {
    this.#isCurrent = this.begin('life');
    this.ref.onDispose(onReturn(this.ref, () => this.#hear({ kind: 'resumed' })));
    this.ref.onDispose(() => {
      clearInterval(this.#timer);
      this.#stopListening();
      this.#giveBackKey?.();
    });
    return NO_PAYMENT;
  }

  /** Pays, unless a payment is under way. */
  createOrder(request: PaymentRequest): void {
    const { owner, amount, fee } = request;
    if (!(amount > NO_MONEY))
      showMessage(this.ref, this.ref.read(textsProvider)('walletScreen.invalidAmount'));
    if (!(amount > NO_MONEY) || isRunning(this.state)) return;
    this.#request = request;
    this.#hear({ kind: 'pay', owner, amount, joins: !!fee });
  }

  /** Asks the server once more, after it has taken too long. */
  startStatusPolling(): void {
    this.#hear({ kind: 'retried' });
  }

  /** For a view that opens or lets something else be chosen: a finished payment of its own is forgotten. */
  clear(owner: string): void {
    this.#hear({ kind: 'cleared', owner });
  }

  /** A view that is closed before its payment has ended no longer joins anything. */
  ownerClosed(owner: string): void {
    this.#hear({ kind: 'ownerClosed', owner });
  }

  /**
   * Back, while the checkout should be showing: it closes neither a page nor a drawer. When the checkout does not
   * take it, it is gone without a word, and the server is asked.
   */
  async onBackPress(): Promise<void> {
    const { number } = this.#payment();
    const { paymentSdk } = this.ref.read(platformProvider);
    const isTaken = await paymentSdk.onBackPress().catch(() => false);
    if (!isTaken) this.#hear({ kind: 'backIgnored', number });
  }

  handleSdkCall({ method, data }: PaymentSdkCall, number = this.#payment().number): void {
    appLogger.debug(`Juspay hyperSDKCallbackHandler got methodCall: ${method}`);
    if (method === 'hide_loader') this.#hear({ kind: 'checkoutShown', number });
    if (method !== 'process_result') return;
    const depositID = this.state.deposit?.id;
    if (depositID) {
      this.ref
        .read(apiProvider)
        .send(startPollingJuspayOrderStatus, { depositID })
        .catch((error) => reportFailure(this.ref, 'asking for the order status', error));
    }
    const { says, isError, isKnown, errorCode, errorMessage, ...payload } = readSdkResult(data);
    if (!isKnown)
      reportFailure(
        this.ref,
        'parsing hyper sdk process result',
        new Error(`Unknown status "${payload.status}"`),
      );
    const analytics = this.ref.read(analyticsServiceProvider);
    if (isError) analytics.trackEvent('jusPayPaymentFailed', { ...payload, errorCode, errorMessage });
    else if (payload.status === 'charged') analytics.trackEvent('jusPayPaymentSuccessful', payload);
    this.#hear({ kind: 'sdkAnswered', number, says, status: payload.status });
  }

  #hear(event: PaymentEvent): void {
    if (!this.#isCurrent()) return;
    const before = this.state;
    const [flow, effects] = next(before, event, Date.now());
    if (flow.state !== before.state) appLogger.debug(`Payment state changed to ${flow.state}`);
    // A wait that begins anew also begins to count anew.
    if (flow.watch?.until !== before.watch?.until) {
      clearInterval(this.#timer);
      this.#timer = flow.watch && setInterval(() => this.#hear({ kind: 'timePassed' }), PERIOD);
    }
    if (flow.phase !== 'checkout') {
      this.#giveBackKey?.();
      this.#giveBackKey = undefined;
    } else if (!this.#giveBackKey) {
      const router = this.ref.read(openRouterProvider);
      this.#giveBackKey = router?.navigation.coverBackKey(() => this.onBackPress());
    }
    this.state = flow;
    for (const effect of effects) this.#run(effect);
  }

  #run(effect: PaymentEffect): void {
    const { number } = this.#payment();
    const request = this.#request;
    switch (effect.kind) {
      case 'order':
        this.#order(number);
        break;
      case 'openCheckout':
        this.#openCheckout(number);
        break;
      case 'readDeposit':
        this.#readDeposit(number, effect.asked);
        break;
      case 'readWallet':
        this.#readWallet(number, effect.asked);
        break;
      case 'readSplit':
        this.#readSplit(number, effect.asked);
        break;
      case 'join':
        request?.fee?.join();
        break;
      case 'refreshMoney':
        moneyHasMoved(this.ref);
        break;
      case 'tellFailure':
        showWords(this.ref, effect.error);
        break;
      case 'tellOutcome':
        this.#tellOutcome(effect.status, effect.reason);
    }
  }

  async #order(number: number): Promise<void> {
    const request = this.#request;
    const { amount = NO_MONEY, bundleID, dealIDs } = request ?? {};
    startPerfTiming(this.ref, 'addCash', { amount: toRupees(amount), dealIDs: dealIDs?.join(), bundleID });
    try {
      await this.ref.notifier(juspayPaymentInitNotifierProvider).initiateHyperSdk();
      if (!this.#isCurrent()) return;
      const opts = CreateJuspayOrderOpts({ amount, dealIDs, bundleID });
      const [{ sdkPayload, depositID }, total] = await Promise.all([
        this.ref.read(apiProvider).send(createJuspayOrderForRMG, { opts }),
        // What is held may be old, and a prize from before would pass for this deposit.
        this.#readTotal().catch(() => undefined),
      ]);
      appLogger.debug(`Juspay order: ${depositID}`);
      if (!this.#isCurrent() || number !== this.#payment().number) return;
      this.#sdkPayload = Object(sdkPayload);
      this.#orderedBy = request;
      this.#hear({ kind: 'ordered', number, depositId: depositID, total });
    } catch (error) {
      this.#failOrder(number, 'creating', error);
    }
  }

  async #openCheckout(number: number): Promise<void> {
    const { paymentSdk } = this.ref.read(platformProvider);
    this.#stopListening();
    this.#stopListening = paymentSdk.onCall((call) => this.handleSdkCall(call, number));
    try {
      await paymentSdk.process(this.#sdkPayload);
    } catch (error) {
      this.#failOrder(number, 'processing', error);
    }
    this.#sdkPayload = {};
  }

  #failOrder(number: number, action: 'creating' | 'processing', error: unknown): void {
    if (!this.#isCurrent()) return;
    stopPerfTimingWithError(this.ref, 'addCash', `Error ${action} order`);
    reportFailure(this.ref, `${action} juspay order`, error);
    this.#hear({ kind: 'orderFailed', number, ...describe(error) });
  }

  async #readDeposit(number: number, asked: number): Promise<void> {
    const id = this.state.deposit?.id ?? '';
    try {
      const { state } = await this.ref.read(apiProvider).send(getDepositDetail, { id });
      this.#hear({ kind: 'depositRead', number, asked, state });
    } catch (error) {
      reportFailure(this.ref, 'reading a deposit', error);
      this.#hear({ kind: 'depositUnread', number, asked, ...describe(error) });
    }
  }

  async #readWallet(number: number, asked: number): Promise<void> {
    try {
      this.#hear({ kind: 'walletRead', number, asked, total: await this.#readTotal() });
    } catch (error) {
      reportFailure(this.ref, 'updating user rmgWallet', error);
      this.#hear({ kind: 'walletUnread', number, asked });
    }
  }

  async #readSplit(number: number, asked: number): Promise<void> {
    // Unread, it is one that does not suffice yet.
    const isCovered = await this.#request?.fee?.isCovered().catch(() => false);
    this.#hear({ kind: 'splitRead', number, asked, isCovered: isCovered ?? false });
  }

  async #readTotal(): Promise<Paise> {
    return (await this.ref.notifier(walletStateNotifierProvider).updateTotalRupees()).rmgRupees;
  }

  #tellOutcome(status: PaymentStatusEnum, reason: string | undefined): void {
    appLogger.verbose(`Checkout done with status ${status}`);
    if (reason === undefined) stopPerfTiming(this.ref, 'addCash');
    else stopPerfTimingWithError(this.ref, 'addCash', reason);
    this.ref.invalidate(getLastThreeTransactionProvider);
    const event = ENDED[status];
    if (event) {
      trackEvent(this.ref, event, this.#orderedBy?.propertiesOf?.(status));
    }
    const { state } = this.state;
    this.#request?.onEnd?.(status, state.kind === 'checkOutDone' ? state.amount : NO_MONEY);
  }

  #payment = () => this.state.payment ?? { number: 0, owner: '' };
}

export const juspayPaymentNotifierProvider = notifierProvider(
  'juspayPaymentNotifierProvider',
  JuspayPaymentNotifier,
  { keepAlive: true },
);
