import { ask, MACHINE_PERIOD_MS, type Machine, type RunnerEvent, type Step } from '../../api/machine.ts';
import { NO_MONEY, type Paise, smaller } from '../../value/paise.ts';
import { PaymentState, type PaymentStatusEnum } from './PaymentState.ts';

const CONFIRM_FOR_MS = 20_000;
const CREDIT_FOR_MS = 10_000;
/** A phone that wakes up has to find the network first. */
const WAKE_FOR_MS = 10_000;
/** While an order took so long, the money of an earlier one may have come. */
const LOOK_AGAIN_AFTER_MS = 1_000;

interface Payment {
  /** Every event of its checkout carries it, so that a late event of an earlier payment is ignored. */
  readonly number: number;
  /** The view that asked for the payment, and the only one that reacts to it. */
  readonly owner: string;
  readonly amount: Paise;
  /** Whether something is joined once the money covers it. */
  readonly joins: boolean;
  /** An order that came late. Before its checkout opens, there is another look. */
  readonly lateOrder?: string;
  /** Known once its checkout opens. */
  readonly depositId?: string;
  readonly hasRetried: boolean;
  /** The view that asked for it has been closed. */
  readonly isLeft: boolean;
}

interface Watch {
  readonly until: number;
  /** When the last tick came. A long gap means that the checkout or the system has paused our timers. */
  readonly seen: number;
}

export interface PaymentFlow {
  /**
   * checking: the money of an earlier deposit may be enough by now; awaitingEarlier: it will be, once it is in the
   * wallet; checkout: the SDK has the screen; confirming: the server is asked; crediting: what was paid there is on its
   * way to the wallet.
   */
  readonly phase:
    | 'idle'
    | 'checking'
    | 'awaitingEarlier'
    | 'ordering'
    | 'checkout'
    | 'confirming'
    | 'crediting';
  readonly state: PaymentState;
  /** The last one. */
  readonly payment?: Payment;
  /** The checkout may cover the app: nothing has told yet that it has gone. */
  readonly hasCheckout: boolean;
  readonly watch?: Watch | undefined;
  readonly asked?: number | undefined;
  /** The balance could not be read while the money was awaited there. */
  readonly isDelayed?: boolean;
}

const NO_PAYMENT: PaymentFlow = { phase: 'idle', state: PaymentState.none, hasCheckout: false };

interface Failure {
  readonly error: string;
  readonly trace: string;
}

/** What is known of earlier deposits, and of the fee that is to be paid. */
interface Look {
  /** What the wallet lacks. */
  readonly missing: Paise;
  /** The last successful one, while its money may still be on its way to the wallet. */
  readonly credit?: { readonly amount: Paise; readonly withinMs: number } | undefined;
  /** There is one of which the player has not read yet. */
  readonly isNews: boolean;
}

/** `number`: of the payment whose checkout it is. */
type FromCheckout<E> = E & { readonly number: number };

export type PaymentEvent =
  | ({ readonly kind: 'started' } & Pick<Payment, 'owner' | 'amount' | 'joins'>)
  | ({ readonly kind: 'looked' } & Look)
  | { readonly kind: 'accepted'; readonly depositId: string; readonly tookMs: number }
  | ({ readonly kind: 'refused' } & Failure)
  | FromCheckout<{ readonly kind: 'checkoutShown' }>
  | FromCheckout<{ readonly kind: 'checkoutFailed' } & Failure>
  | FromCheckout<{ readonly kind: 'sdkAnswered'; readonly says: SdkAnswer; readonly status: string }>
  /** The checkout has gone without a word: it did not take Back, or the player taps "Pay" again. */
  | FromCheckout<{ readonly kind: 'backIgnored' }>
  | { readonly kind: 'depositRead'; readonly state: string }
  /** What the wallet still lacks for what is paid. */
  | { readonly kind: 'balanceRead'; readonly missing: Paise }
  | ({ readonly kind: 'unread' } & Failure)
  /** A look at all deposits has found that the server calls this one successful. */
  | { readonly kind: 'cameUnasked' }
  /** The player wants to wait once more. */
  | { readonly kind: 'retried' }
  /** The owner is opened anew, or something else is typed: a finished payment is forgotten. */
  | { readonly kind: 'cleared'; readonly owner: string }
  | { readonly kind: 'ownerClosed'; readonly owner: string }
  /** Whoever pays may not join any more. */
  | { readonly kind: 'joinBarred' }
  | RunnerEvent;

/** "ask": the server decides. */
export type SdkAnswer = 'ask' | 'canceled' | 'failed';

export type PaymentEffect =
  | { readonly kind: 'look' | 'order' | 'openCheckout' | 'readDeposit' | 'readBalance' | 'join' }
  /** For players who no longer see the view in which they would read it. */
  | { readonly kind: 'tellSuccess' }
  | { readonly kind: 'showReason'; readonly reason: string }
  | { readonly kind: 'end'; readonly status: PaymentStatusEnum; readonly reason?: string | undefined };

type PaymentStep = Step<PaymentFlow, PaymentEffect>;

export const isPaying = ({ phase }: PaymentFlow): boolean => phase !== 'idle';

const awaitsMoney = ({ phase }: PaymentFlow): boolean => phase === 'awaitingEarlier' || phase === 'crediting';

function next(flow: PaymentFlow, event: PaymentEvent, now: number): PaymentStep {
  const { payment, phase } = flow;
  if (event.kind === 'started') return isPaying(flow) ? [flow, []] : begin(flow, event, now);
  if (!payment || ('number' in event && event.number !== payment.number)) return [flow, []];
  const end = endOf(flow);
  switch (event.kind) {
    case 'looked':
      return decide(flow, payment, event, now);
    case 'accepted': {
      const { depositId, tookMs } = event;
      return tookMs >= LOOK_AGAIN_AFTER_MS
        ? look({ ...flow, payment: { ...payment, lateOrder: depositId } }, now)
        : openCheckout(flow, payment, depositId);
    }
    case 'refused':
      return fail(flow, event);
    case 'checkoutFailed':
      return phase === 'checkout' ? fail({ ...flow, hasCheckout: false }, event) : [flow, []];
    case 'checkoutShown':
      return [phase === 'checkout' ? { ...flow, state: PaymentState.showingCheckoutUI } : flow, []];
    case 'sdkAnswered': {
      const closed = { ...flow, hasCheckout: false };
      const isAwaited = phase === 'checkout' || phase === 'confirming';
      if (event.says !== 'ask') return isAwaited ? finish(closed, event.says, event.status) : [closed, []];
      const mayStillCome = end === 'timeOut' || end === 'failed';
      return isAwaited || mayStillCome ? confirm(flow, now) : [closed, []];
    }
    case 'backIgnored':
      return phase === 'checkout' ? confirm(flow, now) : [{ ...flow, hasCheckout: false }, []];
    case 'retried':
      return mayRetry(flow)
        ? confirm({ ...flow, payment: { ...payment, hasRetried: true } }, now)
        : [flow, []];
    case 'depositRead':
      if (event.state === 'success') return arrive(flow, now);
      if (event.state === 'failed') return finish(flow, 'failed', 'Payment failed');
      // In an open checkout the player can still pay for the same order.
      return event.state === 'cancelled' && phase !== 'checkout'
        ? finish(flow, 'canceled', 'Payment cancelled')
        : [flow, []];
    case 'balanceRead': {
      const { missing } = event;
      if (missing === NO_MONEY) return settle(flow);
      return flow.watch ? [{ ...flow, isDelayed: false }, []] : giveUp(flow);
    }
    case 'unread':
      if (phase === 'checking') return fail(flow, event);
      if (!awaitsMoney(flow)) return [flow, []];
      // The next read may succeed.
      return flow.watch ? [{ ...flow, isDelayed: true }, []] : giveUp(flow);
    case 'cameUnasked':
      // The checkout may have gone without a word.
      if (phase === 'checkout') return arrive(flow, now);
      return !payment.isLeft && end && end !== 'success' ? finish(flow, 'success') : [flow, []];
    case 'resumed':
      // The player may only be fetching a code.
      return phase === 'checkout' ? ask(flow, { kind: 'readDeposit' }, now) : pass(flow, now);
    case 'timePassed':
      return pass(flow, now);
    case 'cleared':
      return isPaying(flow) || payment.owner !== event.owner
        ? [flow, []]
        : [{ ...flow, state: PaymentState.none }, []];
    case 'ownerClosed': {
      if (payment.owner !== event.owner) return [flow, []];
      const left = leave(flow, payment, { joins: payment.joins && phase === 'crediting' });
      // The checkout covers the view. If the view can be closed, the checkout has gone without an answer.
      return left.state.kind === 'showingCheckoutUI' ? confirm(left, now) : [left, []];
    }
    case 'joinBarred':
      if (!isPaying(flow)) return [flow, []];
      return [leave(flow, payment, { joins: false }), awaitsMoney(flow) ? [{ kind: 'tellSuccess' }] : []];
  }
}

/** All rules of paying. */
export const paymentMachine: Machine<PaymentFlow, PaymentEvent, PaymentEffect> = {
  name: 'payment',
  initial: NO_PAYMENT,
  next,
  isRunning: isPaying,
};

/** How a payment that is over has ended. */
const endOf = ({ phase, state }: PaymentFlow): PaymentStatusEnum | undefined =>
  phase === 'idle' && state.kind === 'checkOutDone' ? state.status : undefined;

/** One retry for each order whose end is still open. */
export const mayRetry = ({ state, payment }: PaymentFlow): boolean =>
  state.kind === 'checkOutDone' && state.status === 'timeOut' && payment?.hasRetried === false;

function begin(
  { payment }: PaymentFlow,
  { owner, amount, joins }: PaymentEvent & { readonly kind: 'started' },
  now: number,
): PaymentStep {
  const number = (payment?.number ?? 0) + 1;
  const begun = { number, owner, amount, joins, hasRetried: false, isLeft: false };
  return look({ ...NO_PAYMENT, state: PaymentState.creatingOrder, payment: begun }, now);
}

const look = (flow: PaymentFlow, now: number): PaymentStep =>
  ask({ ...flow, phase: 'checking' }, { kind: 'look' }, now);

/** Orders, unless the player has paid already or should read of it first. */
function decide(
  flow: PaymentFlow,
  payment: Payment,
  { missing, credit, isNews }: Look,
  now: number,
): PaymentStep {
  if (missing === NO_MONEY) return settle(flow);
  const isAllMissing = missing >= payment.amount;
  if (payment.joins && credit && isAllMissing) {
    const awaited = { ...flow, payment: { ...payment, amount: credit.amount } };
    const state = PaymentState.waitingForResult;
    return awaitMoney({ ...awaited, phase: 'awaitingEarlier', state }, credit.withinMs, now);
  }
  if (isNews) return [rest(flow), []];
  if (payment.lateOrder && isAllMissing) return openCheckout(flow, payment, payment.lateOrder);
  const amount = smaller(payment.amount, missing);
  return ask({ ...flow, phase: 'ordering', payment: { ...payment, amount } }, { kind: 'order' }, now);
}

const openCheckout = (flow: PaymentFlow, payment: Payment, depositId: string): PaymentStep => [
  { ...flow, phase: 'checkout', hasCheckout: true, payment: { ...payment, depositId } },
  [{ kind: 'openCheckout' }],
];

const fail = (flow: PaymentFlow, { error, trace }: Failure): PaymentStep => [
  { ...flow, phase: 'idle', state: PaymentState.orderCreationFailed({ error, trace }) },
  [{ kind: 'showReason', reason: error }],
];

const done = ({ payment }: PaymentFlow, status: PaymentStatusEnum) =>
  PaymentState.checkOutDone({ status, amount: payment?.amount ?? NO_MONEY });

const finish = (flow: PaymentFlow, status: PaymentStatusEnum, reason?: string): PaymentStep => [
  { ...flow, phase: 'idle', watch: undefined, asked: undefined, state: done(flow, status) },
  [{ kind: 'end', status, reason }],
];

/** The checkout has gone, and only the server knows whether it was paid. */
const confirm = (flow: PaymentFlow, now: number): PaymentStep => [
  {
    ...flow,
    phase: 'confirming',
    hasCheckout: false,
    state: PaymentState.waitingForResult,
    watch: { until: now + CONFIRM_FOR_MS, seen: now },
    asked: undefined,
  },
  [],
];

function arrive(flow: PaymentFlow, now: number): PaymentStep {
  const state = done(flow, 'success');
  const [awaiting, effects] = awaitMoney({ ...flow, phase: 'crediting', state }, CREDIT_FOR_MS, now);
  return [awaiting, [{ kind: 'end', status: 'success' }, ...effects]];
}

function awaitMoney(flow: PaymentFlow, forMs: number, now: number): PaymentStep {
  const watch = { until: now + forMs, seen: now };
  return ask({ ...flow, watch }, { kind: 'readBalance' }, now);
}

const rest = (flow: PaymentFlow): PaymentFlow => ({
  ...flow,
  phase: 'idle',
  // Nothing has been paid for a fee that was covered before it was ordered.
  state: flow.state.kind === 'checkOutDone' ? flow.state : PaymentState.none,
  watch: undefined,
  asked: undefined,
  isDelayed: false,
});

/** The wallet holds the money. */
const settle = (flow: PaymentFlow): PaymentStep => [
  rest(flow),
  flow.payment?.joins ? [{ kind: 'join' }] : [],
];

/** It has taken as long as anybody waits. */
const giveUp = (flow: PaymentFlow): PaymentStep => [
  rest(flow),
  flow.payment?.joins && flow.payment.isLeft ? [{ kind: 'tellSuccess' }] : [],
];

/** Nobody sees the view any more. No checkout comes up over another page. */
function leave(flow: PaymentFlow, payment: Payment, { joins }: Pick<Payment, 'joins'>): PaymentFlow {
  const left = { ...flow, payment: { ...payment, joins, isLeft: true } };
  const isUnpaid = ['checking', 'awaitingEarlier', 'ordering'].includes(flow.phase);
  return isUnpaid ? rest(left) : left;
}

function pass(flow: PaymentFlow, now: number): PaymentStep {
  const { watch, phase, asked } = flow;
  if (!watch) return [flow, []];
  const hasSlept = now - watch.seen > 2 * MACHINE_PERIOD_MS;
  const question = { kind: phase === 'confirming' ? 'readDeposit' : 'readBalance' } as const;
  if (now >= watch.until && !hasSlept) {
    return phase === 'confirming'
      ? finish(flow, 'timeOut', 'Payment timed out')
      : ask({ ...flow, watch: undefined }, question, now);
  }
  const until = hasSlept ? Math.max(watch.until, now + WAKE_FOR_MS) : watch.until;
  const awake = { ...flow, watch: { seen: now, until } };
  return asked !== undefined && !hasSlept ? [awake, []] : ask(awake, question, now);
}
