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
import { readServerNow } from '../../services/time/clock.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { add, NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { bannerCarouselNotifierProvider } from '../bannerCarousel.ts';
import { createJuspayOrderForRMG } from '../operations.ts';
import { areLinesNewProvider } from './areLinesNew.ts';
import { creditWithinMs, type Deposit, lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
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
  /** Told how the payment ended, before the money is in the wallet, and again if it was successful after all. */
  readonly onEnd?: (status: PaymentStatusEnum, amount: Paise) => void;
  /** What the money is for. Left out when it is just for the wallet. */
  readonly fee?: {
    /** Reads the split anew: what does the wallet still lack? */
    readonly readMissing: () => Promise<Paise>;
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

/** How the payment of a deposit stands, from the moment that its checkout is to open. */
function stageOf({ phase, state, hasCheckout }: PaymentFlow): Deposit['payment'] {
  if (phase === 'confirming' || phase === 'crediting') return 'confirming';
  if (hasCheckout) return 'checkout';
  if (state.kind === 'orderCreationFailed') return 'unopened';
  // A view that was opened anew has forgotten the failure.
  if (state.kind !== 'checkOutDone') return 'denied';
  return state.status === 'canceled' || state.status === 'failed' ? 'denied' : 'over';
}

/** One payment at a time, for all views. */
class JuspayPaymentNotifier extends MachineNotifier<PaymentFlow, PaymentEvent, PaymentEffect> {
  protected readonly machine = paymentMachine;
  protected readonly effects: EffectsOf<PaymentEvent, PaymentEffect> = {
    look: () => this.#read('looking for earlier deposits', () => this.#look()),
    order: (_, isWanted) => this.#order(isWanted),
    openCheckout: () => this.#openCheckout(),
    readDeposit: () =>
      this.#read('reading a deposit', async () => ({
        kind: 'depositRead',
        state: await this.#deposits.read(this.#depositId()),
      })),
    readBalance: () =>
      this.#read('reading the balance', async () => {
        const missing = await this.#readMissing();
        if (missing === NO_MONEY) this.#deposits.noteCredit(this.#depositId());
        return { kind: 'balanceRead', missing };
      }),
    join: () => void this.#request?.fee?.join(),
    tellSuccess: () => this.#tell('walletScreen.paymentStatus1'),
    showReason: ({ reason }) => showMessage(this.ref, reason),
    end: ({ status, reason }) => this.#end(status, reason),
  };
  #request: PaymentRequest | undefined;
  /** What the player had read of deposits when the last payment began. */
  #told: readonly string[] = [];
  /** For the SDK only: it holds tokens. */
  #sdkPayload = {};
  /** What the wallet held at the order. */
  #totalBefore: Paise | undefined;
  #stopListening = () => {};
  #giveBackKey: (() => void) | undefined;
  #stopTiming = (_error?: string): void => {};

  override build(): PaymentFlow {
    this.ref.onDispose(() => {
      this.#stopListening();
      this.#giveBackKey?.();
      this.#stopTiming('Payment was left');
    });
    const hasCome = (deposits: readonly Deposit[]) =>
      deposits.some((deposit) => deposit.id === this.#depositId() && lineOf(deposit) === 'successful');
    this.ref.listen(depositsOnTheirWayProvider, (deposits, before) => {
      if (hasCome(deposits) && !hasCome(before)) this.dispatch({ kind: 'cameUnasked' });
    });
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
    // Whoever can tap "Pay" sees no checkout any more.
    this.dispatch({ kind: 'backIgnored', number: this.#number() });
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
    this.dispatch({ kind: 'ownerClosed', owner });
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
    if (!isTaken) this.dispatch({ kind: 'backIgnored', number });
  }

  protected override onState(next: PaymentFlow, former: PaymentFlow): void {
    const { state, hasCheckout, payment, phase } = next;
    if (state !== former.state) appLogger.debug(`Payment state changed to ${state.kind}`);
    if (isPaying(next) && !isPaying(former)) this.#noteRead();
    // A tap on "Pay" that only looks leaves them as old as they were, or the key would never work again.
    if (isPaying(former) && !isPaying(next) && former.phase !== 'checking')
      this.ref.notifier(areLinesNewProvider).paymentEnded();
    if (payment?.depositId && (phase !== former.phase || hasCheckout !== former.hasCheckout))
      this.#deposits.note({ id: payment.depositId, amount: payment.amount, payment: stageOf(next) });
    if (!hasCheckout) {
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

  /** Asks about each earlier deposit before what is missing, which then holds the money of all that have come. */
  async #look(): Promise<PaymentEvent> {
    await this.#deposits.look();
    const missing = (await this.#request?.fee?.readMissing()) ?? this.#amount();
    const deposits = this.#deposits.state;
    const now = readServerNow(this.ref);
    const awaited = deposits.findLast((deposit) => creditWithinMs(deposit, now) > 0);
    return {
      kind: 'looked',
      missing,
      credit: awaited && { amount: awaited.amount, withinMs: creditWithinMs(awaited, now) },
      isNews: this.#readLines().some((line) => !this.#told.includes(line)),
    };
  }

  async #order(isWanted: () => boolean): Promise<PaymentEvent | undefined> {
    const { bundleID, dealIDs } = this.#request ?? {};
    const amount = this.#amount();
    const stopTiming = openPerfTiming(this.ref, 'addCash', {
      amount: toRupees(amount),
      dealIDs: dealIDs?.join(),
      bundleID,
    });
    this.#stopTiming = stopTiming;
    const startedAt = performance.now();
    try {
      await this.ref.notifier(juspayPaymentInitNotifierProvider).initiateHyperSdk();
      if (!isWanted()) return undefined;
      const opts = CreateJuspayOrderOpts({ amount, dealIDs, bundleID });
      const [{ sdkPayload, depositID: depositId }, total] = await Promise.all([
        this.ref.read(apiProvider).send(createJuspayOrderForRMG, { opts }),
        this.#deposits.readTotal(),
      ]);
      if (!isWanted()) return undefined;
      this.#totalBefore = total;
      appLogger.debug(`Juspay order: ${depositId}`);
      this.#sdkPayload = Object(sdkPayload);
      return { kind: 'accepted', depositId, tookMs: performance.now() - startedAt };
    } catch (error) {
      const failure = this.#fail('creating', error);
      const say = this.ref.read(textsProvider);
      const reason = say('walletScreen.notOrdered', failure.error.replace(/[.।]$/, ''));
      return { kind: 'refused', ...failure, error: reason };
    } finally {
      if (!isWanted()) stopTiming('Payment was left');
    }
  }

  async #openCheckout(): Promise<PaymentEvent | undefined> {
    const number = this.#number();
    const { paymentSdk } = this.ref.read(platformProvider);
    this.#stopListening();
    this.#stopListening = paymentSdk.onCall((call) => this.#handleSdkCall(call, number));
    try {
      await paymentSdk.process(this.#sdkPayload);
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

  /** Where nothing is joined, only the wallet's total can tell that money has come. */
  async #readMissing(): Promise<Paise> {
    const { fee } = this.#request ?? {};
    if (fee && this.state.payment?.joins) return fee.readMissing();
    const total = (await this.#deposits.readTotal()) ?? this.#totalBefore;
    this.#totalBefore ??= total;
    const before = this.#totalBefore ?? NO_MONEY;
    return total !== undefined && total >= add(before, this.#amount()) ? NO_MONEY : this.#amount();
  }

  async #read(action: string, read: () => Promise<PaymentEvent>): Promise<PaymentEvent> {
    try {
      return await read();
    } catch (error) {
      reportFailure(this.ref, action, error);
      return { kind: 'unread', ...describe(error, this.ref) };
    }
  }

  #end(status: PaymentStatusEnum, reason: string | undefined): void {
    appLogger.verbose(`Checkout done with status ${status}`);
    this.#stopTiming(reason);
    this.ref.invalidate(getLastThreeTransactionProvider);
    // Some offers are for the first deposit only.
    if (status === 'success') this.ref.invalidate(bannerCarouselNotifierProvider);
    const event = ENDED[status];
    if (event) trackEvent(this.ref, event, this.#request?.propertiesOf?.(status));
    const news = this.state.payment?.isLeft ? NEWS[status] : undefined;
    if (news) this.#tell(news);
    this.#request?.onEnd?.(status, this.#amount());
  }

  #tell(news: TextKey): void {
    showMessage(this.ref, this.ref.read(textsProvider)(news, formatAmount(this.#amount())));
  }

  #noteRead(): void {
    const lines = this.#readLines();
    const areNew = this.ref.read(areLinesNewProvider);
    this.#told = areNew ? lines.filter((line) => this.#told.includes(line)) : lines;
  }

  get #deposits() {
    return this.ref.notifier(depositsOnTheirWayProvider);
  }

  #readLines = () =>
    this.#deposits.state.flatMap((deposit) => (lineOf(deposit) ? `${deposit.id} ${lineOf(deposit)}` : []));
  #amount = () => this.state.payment?.amount ?? NO_MONEY;
  #depositId = () => this.state.payment?.depositId ?? '';
  #number = () => this.state.payment?.number ?? 0;
}

export const juspayPaymentNotifierProvider = notifierProvider(
  'juspayPaymentNotifierProvider',
  JuspayPaymentNotifier,
  { keepAlive: true },
);
