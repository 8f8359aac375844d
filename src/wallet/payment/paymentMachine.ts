import { ask, MACHINE_PERIOD_MS, type Machine, type RunnerEvent, type Step } from '../../api/machine.ts';
import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { PaymentState, type PaymentStatusEnum } from './PaymentState.ts';

const CONFIRM_FOR_MS = 20_000;
const CREDIT_FOR_MS = 10_000;
/** A phone that wakes up has to find the network first. */
const WAKE_FOR_MS = 10_000;
/** How often a deposit is looked up while its checkout is open, and after the player has waited in vain. */
const GLANCE_EVERY_MS = 15_000;
/** A player who pays again so much later has seen what came of the last deposit, and may have spent it. */
const FORGET_DEPOSIT_AFTER_MS = 5 * 60_000;

interface Payment {
  /** Every event of its checkout carries it, so that a late event of an earlier payment is ignored. */
  readonly number: number;
  /** The view that asked for the payment, and the only one that reacts to it. */
  readonly owner: string;
  readonly amount: Paise;
  /** Whether something is joined once the money covers it. */
  readonly joins: boolean;
  readonly hasRetried: boolean;
  /** True when this payment waits for the money of an earlier deposit, and has ordered none of its own. */
  readonly looksAgain: boolean;
  /** The view that asked for it has been closed. */
  readonly isLeft: boolean;
}

interface Deposit {
  readonly id: string;
  readonly amount: Paise;
  /** The wallet's total when it was ordered. */
  readonly total: Paise | undefined;
  readonly hasArrived: boolean;
  readonly isCredited: boolean;
}

interface Watch {
  readonly until: number;
  /** When the last tick came. A long gap means that the checkout or the system has paused our timers. */
  readonly seen: number;
}

export interface PaymentFlow {
  /**
   * checking: the deposit before this one may have gone through after all; checkout: the SDK has the screen;
   * confirming: the server is asked; crediting: the money is on its way to the wallet.
   */
  readonly phase: 'idle' | 'checking' | 'ordering' | 'checkout' | 'confirming' | 'crediting';
  readonly state: PaymentState;
  readonly count: number;
  readonly payment?: Payment;
  /** The last one, until it is known how it ended. */
  readonly deposit?: Deposit | undefined;
  /** When the last payment ended for the player. */
  readonly endedAt?: number;
  readonly watch?: Watch | undefined;
  /** When the deposit was last looked up without a watch, or its checkout was opened. */
  readonly glancedAt?: number;
  readonly asked?: number | undefined;
  /** "delayed": the wallet could not be read; "late": the time is over and the money is not there. */
  readonly trouble?: 'delayed' | 'late' | undefined;
}

const NO_PAYMENT: PaymentFlow = { phase: 'idle', state: PaymentState.none, count: 0 };

interface Failure {
  readonly error: string;
  readonly trace: string;
}

/** `number`: of the payment whose checkout it is. */
type FromCheckout<E> = E & { readonly number: number };

export type PaymentEvent =
  | ({ readonly kind: 'started' } & Pick<Payment, 'owner' | 'amount' | 'joins'>)
  | {
      readonly kind: 'accepted';
      readonly depositId: string;
      readonly total: Paise | undefined;
      readonly sdkPayload: object;
    }
  | ({ readonly kind: 'refused' } & Failure)
  | FromCheckout<{ readonly kind: 'checkoutShown' }>
  | FromCheckout<{ readonly kind: 'checkoutFailed' } & Failure>
  | FromCheckout<{ readonly kind: 'sdkAnswered'; readonly says: SdkAnswer; readonly status: string }>
  /** Back was pressed, and the SDK did not take it. */
  | FromCheckout<{ readonly kind: 'backIgnored' }>
  /** "glanced": while the checkout is open. */
  | { readonly kind: 'depositRead' | 'glanced'; readonly state: string }
  | { readonly kind: 'walletRead'; readonly total: Paise }
  | { readonly kind: 'splitRead'; readonly isCovered: boolean }
  | ({ readonly kind: 'unread' } & Failure)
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
  | { readonly kind: 'order' | 'readDeposit' | 'glance' | 'readWallet' | 'readSplit' | 'join' }
  /** For players who no longer see the view in which they would read it. */
  | { readonly kind: 'moneyHasMoved' | 'tellArrived' | 'tellLate' }
  /** The payload is for the SDK only. It holds tokens, so no state keeps it. */
  | { readonly kind: 'openCheckout'; readonly sdkPayload: object }
  | { readonly kind: 'showReason'; readonly reason: string }
  | { readonly kind: 'end'; readonly status: PaymentStatusEnum; readonly reason?: string };

type PaymentStep = Step<PaymentFlow, PaymentEffect>;

export const isPaying = ({ phase }: PaymentFlow): boolean => phase !== 'idle';

/** Nobody waits any more, but the view that asked for the payment still tells how it stands. */
const isFollowed = ({ phase, state, deposit, payment }: PaymentFlow): boolean =>
  phase === 'idle' &&
  deposit !== undefined &&
  payment?.isLeft === false &&
  state.kind === 'checkOutDone' &&
  (state.status === 'timeOut' || state.status === 'success');

function next(flow: PaymentFlow, event: PaymentEvent, now: number): PaymentStep {
  const { payment, deposit, phase } = flow;
  if ('number' in event && event.number !== payment?.number) return [flow, []];
  switch (event.kind) {
    case 'started':
      return isPaying(flow) ? [flow, []] : begin(flow, event, now);
    case 'accepted': {
      const { depositId: id, total, sdkPayload } = event;
      const amount = payment?.amount ?? NO_MONEY;
      const ordered = { id, total, amount, hasArrived: false, isCredited: false };
      const opened: PaymentFlow = { ...flow, phase: 'checkout', deposit: ordered, glancedAt: now };
      return [opened, [{ kind: 'openCheckout', sdkPayload }]];
    }
    case 'refused':
      return fail(flow, event);
    case 'checkoutFailed':
      return phase === 'checkout' ? fail(flow, event) : [flow, []];
    case 'checkoutShown':
      return [phase === 'checkout' ? { ...flow, state: PaymentState.showingCheckoutUI } : flow, []];
    case 'sdkAnswered':
      if (phase === 'checkout' || phase === 'confirming') {
        return event.says === 'ask' ? confirm(flow, now) : finish(flow, event.says, event.status);
      }
      return event.says === 'ask' && mayStillEnd(flow) ? confirm(flow, now) : [flow, []];
    case 'backIgnored':
      return phase === 'checkout' ? confirm(flow, now) : [flow, []];
    case 'retried':
      if (!payment || !mayRetry(flow)) return [flow, []];
      return confirm({ ...flow, payment: { ...payment, hasRetried: true } }, now);
    case 'depositRead':
      if (event.state === 'success') return phase === 'idle' ? arriveLate(flow, now) : arrive(flow, now);
      if (phase === 'checking') return order(flow, now);
      if (event.state === 'cancelled' && phase !== 'checkout') {
        return finish({ ...flow, deposit: undefined }, 'canceled', 'Payment cancelled');
      }
      if (event.state !== 'failed') return [flow, []];
      // In an open checkout the player can still pay for the same order.
      return finish(
        { ...flow, deposit: phase === 'checkout' ? deposit : undefined },
        'failed',
        'Payment failed',
      );
    case 'glanced':
      // After any other answer the player can still pay.
      return event.state === 'success' ? arrive(flow, now) : [flow, []];
    case 'walletRead':
      return deposit ? look(flow, deposit, event.total, now) : [flow, []];
    case 'splitRead':
      if (event.isCovered) return settle(flow, 'join');
      return flow.watch ? [flow, []] : settle(flow, 'late');
    case 'unread':
      if (phase === 'checking') return fail(flow, event);
      // While it is only asked again, the next read may succeed.
      return [phase === 'crediting' ? { ...flow, trouble: 'delayed' } : flow, []];
    case 'resumed':
      // The player may only be fetching a code.
      return phase === 'checkout' ? ask(flow, { kind: 'readDeposit' }, now) : pass(flow, now);
    case 'timePassed':
      return pass(flow, now);
    case 'cleared':
      if (isPaying(flow) || payment?.owner !== event.owner) return [flow, []];
      return [{ ...flow, state: PaymentState.none, trouble: undefined }, []];
    case 'ownerClosed': {
      if (payment?.owner !== event.owner) return [flow, []];
      const joins = payment.joins && phase === 'crediting';
      const left = { ...flow, payment: { ...payment, joins, isLeft: true } };
      // No checkout comes up over another page.
      if (phase === 'checking' || phase === 'ordering') return drop(left);
      // The checkout covers the view. If the view can be closed, the checkout has gone without an answer.
      return flow.state.kind === 'showingCheckoutUI' ? confirm(left, now) : [left, []];
    }
    case 'joinBarred': {
      if (!payment || !isPaying(flow)) return [flow, []];
      const barred = { ...flow, payment: { ...payment, joins: false, isLeft: true } };
      if (phase === 'checking' || phase === 'ordering') return drop(barred);
      return [barred, phase === 'crediting' ? [{ kind: 'tellArrived' }] : []];
    }
  }
}

/** All rules of paying. */
export const paymentMachine: Machine<PaymentFlow, PaymentEvent, PaymentEffect> = {
  name: 'payment',
  initial: NO_PAYMENT,
  next(flow, event, now) {
    const [after, effects] = next(flow, event, now);
    return [isPaying(flow) && !isPaying(after) ? { ...after, endedAt: now } : after, effects];
  },
  isRunning: (flow) => isPaying(flow) || isFollowed(flow),
};

/** Whether a payment that was reported as ended can still get a result from its open checkout. */
const mayStillEnd = ({ phase, state, deposit }: PaymentFlow): boolean =>
  phase === 'idle' &&
  deposit?.hasArrived === false &&
  state.kind === 'checkOutDone' &&
  state.status !== 'canceled';

/** One retry for each order whose end is still open. */
export const mayRetry = ({ state, payment }: PaymentFlow): boolean =>
  state.kind === 'checkOutDone' && state.status === 'timeOut' && payment?.hasRetried === false;

function begin(
  flow: PaymentFlow,
  { owner, amount, joins }: Pick<Payment, 'owner' | 'amount' | 'joins'>,
  now: number,
): PaymentStep {
  const isKnown = flow.payment?.isLeft && now - (flow.endedAt ?? now) > FORGET_DEPOSIT_AFTER_MS;
  const deposit = isKnown ? undefined : flow.deposit;
  const count = flow.count + 1;
  const payment = {
    number: count,
    owner,
    amount,
    joins,
    hasRetried: false,
    looksAgain: !!deposit?.hasArrived,
    isLeft: false,
  };
  const begun = { ...flow, count, payment, trouble: undefined, state: PaymentState.creatingOrder };
  if (deposit?.hasArrived === false)
    return ask({ ...begun, phase: 'checking' }, { kind: 'readDeposit' }, now);
  // An entry fee is paid from the money that is on its way. Adding cash is always a new order.
  if (deposit && joins) return credit(begun, deposit, now);
  return order(begun, now);
}

const order = (flow: PaymentFlow, now: number): PaymentStep =>
  ask({ ...flow, phase: 'ordering', deposit: undefined }, { kind: 'order' }, now);

/** For a payment that has no checkout yet. */
const drop = (flow: PaymentFlow): PaymentStep => [
  { ...flow, phase: 'idle', state: PaymentState.none, asked: undefined },
  [],
];

function fail(flow: PaymentFlow, { error, trace }: Failure): PaymentStep {
  const state = PaymentState.orderCreationFailed({ error, trace });
  return [{ ...flow, phase: 'idle', state }, [{ kind: 'showReason', reason: error }]];
}

/** What is on its way may be a deposit from before. */
const amountOf = ({ deposit, payment }: PaymentFlow): Paise => deposit?.amount ?? payment?.amount ?? NO_MONEY;

const done = (flow: PaymentFlow, status: PaymentStatusEnum) =>
  PaymentState.checkOutDone({
    status,
    amount: amountOf(flow),
  });

const finish = (flow: PaymentFlow, status: PaymentStatusEnum, reason: string): PaymentStep => [
  { ...flow, phase: 'idle', watch: undefined, asked: undefined, state: done(flow, status) },
  [{ kind: 'end', status, reason }],
];

const confirm = (flow: PaymentFlow, now: number): PaymentStep => [
  {
    ...flow,
    phase: 'confirming',
    state: PaymentState.waitingForResult,
    watch: { until: now + CONFIRM_FOR_MS, seen: now },
    asked: undefined,
  },
  [],
];

function arrive(flow: PaymentFlow, now: number): PaymentStep {
  const { deposit } = flow;
  if (!deposit) return [flow, []];
  const [credited, effects] = credit(flow, { ...deposit, hasArrived: true }, now);
  return [credited, [{ kind: 'end', status: 'success' }, ...effects]];
}

/** Joins nothing: the player has been told not to wait. */
function arriveLate(flow: PaymentFlow, now: number): PaymentStep {
  const deposit = flow.deposit && { ...flow.deposit, hasArrived: true };
  const arrived: PaymentFlow = { ...flow, deposit, state: done(flow, 'success'), trouble: 'late' };
  const [asking, effects] = ask<PaymentFlow, PaymentEffect>(arrived, { kind: 'readWallet' }, now);
  return [asking, [{ kind: 'end', status: 'success' }, ...effects]];
}

function credit(flow: PaymentFlow, deposit: Deposit, now: number): PaymentStep {
  const watch = { until: now + CREDIT_FOR_MS, seen: now };
  const arrived = { ...flow, deposit, state: done({ ...flow, deposit }, 'success') };
  return ask({ ...arrived, phase: 'crediting', watch }, { kind: 'readWallet' }, now);
}

/** A prize may come in between, so another total alone does not mean that this deposit is in the wallet. */
function look(flow: PaymentFlow, deposit: Deposit, total: Paise, now: number): PaymentStep {
  const isCredited = deposit.total !== undefined && total >= add(deposit.total, deposit.amount);
  if (!isPaying(flow)) return isCredited ? settle(flow) : [flow, []];
  const seen: PaymentFlow = { ...flow, trouble: undefined, deposit: { ...deposit, isCredited } };
  if (!flow.payment?.joins) return isCredited ? settle(seen) : [seen, []];
  return total === deposit.total ? [seen, []] : ask(seen, { kind: 'readSplit' }, now);
}

/** Ends the wait for the money in the wallet. */
function settle(flow: PaymentFlow, end?: 'join' | 'late'): PaymentStep {
  const { payment, deposit } = flow;
  const isLate = end === 'late' && !deposit?.isCredited;
  const settled: PaymentFlow = {
    ...flow,
    phase: 'idle',
    watch: undefined,
    asked: undefined,
    // The next payment for the same fee first waits once more for this money.
    deposit: isLate && !payment?.looksAgain ? deposit : undefined,
    trouble: isLate ? 'late' : undefined,
  };
  const effects: PaymentEffect[] = [{ kind: 'moneyHasMoved' }];
  if (end === 'join') effects.push({ kind: 'join' });
  if (isLate && payment?.isLeft) effects.push({ kind: 'tellLate' });
  return [settled, effects];
}

function pass(flow: PaymentFlow, now: number): PaymentStep {
  const { watch, phase } = flow;
  if (!watch) return glance(flow, now);
  const hasSlept = now - watch.seen > 2 * MACHINE_PERIOD_MS;
  if (now >= watch.until && !hasSlept) return expire(flow, now);
  const awake = {
    ...flow,
    watch: { seen: now, until: hasSlept ? Math.max(watch.until, now + WAKE_FOR_MS) : watch.until },
  };
  if (flow.asked !== undefined && !hasSlept) return [awake, []];
  return ask(awake, { kind: phase === 'confirming' ? 'readDeposit' : 'readWallet' }, now);
}

function glance(flow: PaymentFlow, now: number): PaymentStep {
  const { phase, deposit, asked, glancedAt = now } = flow;
  const isWanted = phase === 'checkout' || isFollowed(flow);
  if (!isWanted || asked !== undefined || now - glancedAt < GLANCE_EVERY_MS) return [flow, []];
  const kind = phase === 'checkout' ? 'glance' : deposit?.hasArrived ? 'readWallet' : 'readDeposit';
  return ask({ ...flow, glancedAt: now }, { kind }, now);
}

function expire(flow: PaymentFlow, now: number): PaymentStep {
  if (flow.phase === 'confirming') return finish(flow, 'timeOut', 'Payment timed out');
  return flow.payment?.joins ? ask({ ...flow, watch: undefined }, { kind: 'readSplit' }, now) : settle(flow);
}
