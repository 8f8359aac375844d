import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { PaymentState, type PaymentStatusEnum } from './PaymentState.ts';

/** Both the server and the wallet are asked as often. */
export const PERIOD = 2_000;
const CONFIRMATION_LIMIT = 20_000;
const CREDIT_LIMIT = 10_000;
/** A phone that wakes up has to find the network first. */
const WAKING_LIMIT = 10_000;

const STILL_OPEN = 'Processing your payment.\nCheck the balance in your wallet after sometime.';

interface Payment {
  /** Every event carries it, so that what comes late changes nothing. */
  readonly number: number;
  /** The view that asked for the payment, and the only one that reacts to it. */
  readonly owner: string;
  readonly amount: Paise;
  /** Whether something is joined once the money covers it. */
  readonly joins: boolean;
  readonly hasRetried: boolean;
  /** Waits for the money of a deposit that had arrived before. */
  readonly looksAgain: boolean;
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
  /** When time was last noticed to pass. The checkout can stop our timers. */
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
  readonly watch?: Watch | undefined;
  /** When the read was begun whose answer counts. There is one at a time. */
  readonly asked?: number | undefined;
  /** "delayed": the wallet could not be read; "late": the time is over and the money is not there. */
  readonly trouble?: 'delayed' | 'late' | undefined;
}

export const NO_PAYMENT: PaymentFlow = { phase: 'idle', state: PaymentState.none, count: 0 };

type Numbered<E> = E & { readonly number: number };
type Answer<E> = Numbered<E> & { readonly asked: number };

export type PaymentEvent =
  | ({ readonly kind: 'pay' } & Pick<Payment, 'owner' | 'amount' | 'joins'>)
  | Numbered<{ readonly kind: 'ordered'; readonly depositId: string; readonly total: Paise | undefined }>
  /** Also when the checkout could not be opened. */
  | Numbered<{ readonly kind: 'orderFailed'; readonly error: string; readonly trace: string }>
  | Numbered<{ readonly kind: 'checkoutShown' }>
  | Numbered<{ readonly kind: 'sdkAnswered'; readonly says: SdkAnswer; readonly status: string }>
  | Answer<{ readonly kind: 'depositRead'; readonly state: string }>
  | Answer<{ readonly kind: 'depositUnread'; readonly error: string; readonly trace: string }>
  | Answer<{ readonly kind: 'walletRead'; readonly total: Paise }>
  | Answer<{ readonly kind: 'walletUnread' }>
  | Answer<{ readonly kind: 'splitRead'; readonly isCovered: boolean }>
  | { readonly kind: 'timePassed' }
  | { readonly kind: 'resumed' }
  /** Back was pressed, and the SDK did not take it. */
  | Numbered<{ readonly kind: 'backIgnored' }>
  | { readonly kind: 'retried' }
  /** The owner is opened anew, or something else is typed: a finished payment is forgotten. */
  | { readonly kind: 'cleared'; readonly owner: string }
  | { readonly kind: 'ownerClosed'; readonly owner: string };

/** "ask": the server decides. */
export type SdkAnswer = 'ask' | 'canceled' | 'failed';

export type PaymentEffect =
  | { readonly kind: 'order' | 'openCheckout' | 'join' | 'refreshMoney' }
  | { readonly kind: 'readDeposit' | 'readWallet' | 'readSplit'; readonly asked: number }
  | { readonly kind: 'tellFailure'; readonly error: string }
  | { readonly kind: 'tellOutcome'; readonly status: PaymentStatusEnum; readonly reason?: string };

type Step = readonly [flow: PaymentFlow, effects: readonly PaymentEffect[]];

export const isRunning = ({ phase }: PaymentFlow): boolean => phase !== 'idle';

/** All rules of paying: what an event, heard at a certain time, makes of a payment, and what is to be done. */
export function next(flow: PaymentFlow, event: PaymentEvent, at: number): Step {
  const { payment, deposit, phase } = flow;
  if ('number' in event && event.number !== payment?.number) return [flow, []];
  if ('asked' in event) {
    if (event.asked !== flow.asked) return [flow, []];
    flow = { ...flow, asked: undefined };
  }
  switch (event.kind) {
    case 'pay':
      return isRunning(flow) ? [flow, []] : begin(flow, event, at);
    case 'ordered': {
      if (phase !== 'ordering') return [flow, []];
      const { depositId: id, total } = event;
      const ordered = {
        id,
        total,
        amount: payment?.amount ?? NO_MONEY,
        hasArrived: false,
        isCredited: false,
      };
      return [{ ...flow, phase: 'checkout', deposit: ordered }, [{ kind: 'openCheckout' }]];
    }
    case 'orderFailed':
      return phase === 'ordering' || phase === 'checkout' ? fail(flow, event) : [flow, []];
    case 'depositUnread':
      // While it is only asked again, the next read may succeed.
      return phase === 'checking' ? fail(flow, event) : [flow, []];
    case 'checkoutShown':
      return [phase === 'checkout' ? { ...flow, state: PaymentState.showingCheckoutUI } : flow, []];
    case 'sdkAnswered':
      if (phase === 'checkout' || phase === 'confirming') {
        return event.says === 'ask' ? confirm(flow, at) : finish(flow, event.says, event.status);
      }
      return event.says === 'ask' && mayStillEnd(flow) ? confirm(flow, at) : [flow, []];
    case 'backIgnored':
      return phase === 'checkout' ? confirm(flow, at) : [flow, []];
    case 'retried':
      if (!payment || !mayRetry(flow)) return [flow, []];
      return confirm({ ...flow, payment: { ...payment, hasRetried: true } }, at);
    case 'depositRead':
      if (event.state === 'success') return arrive(flow, at);
      if (phase === 'checking') {
        return [{ ...flow, phase: 'ordering', deposit: undefined }, [{ kind: 'order' }]];
      }
      if (event.state !== 'failed') return [flow, []];
      // In an open checkout the player can still pay for the same order.
      return finish(
        { ...flow, deposit: phase === 'checkout' ? deposit : undefined },
        'failed',
        'Payment failed',
      );
    case 'walletRead':
      return deposit ? look(flow, deposit, event.total, at) : [flow, []];
    case 'walletUnread':
      return [{ ...flow, trouble: 'delayed' }, []];
    case 'splitRead':
      if (event.isCovered) return settle(flow, 'join');
      return flow.watch ? [flow, []] : settle(flow, 'late');
    case 'resumed':
      // The player may only be fetching a code.
      return phase === 'checkout' ? ask(flow, 'readDeposit', at) : pass(flow, at);
    case 'timePassed':
      return pass(flow, at);
    case 'cleared':
      if (isRunning(flow) || payment?.owner !== event.owner) return [flow, []];
      return [{ ...flow, state: PaymentState.none, trouble: undefined }, []];
    case 'ownerClosed':
      if (payment?.owner !== event.owner || phase === 'crediting') return [flow, []];
      // No checkout comes up over another page.
      if (phase === 'checking' || phase === 'ordering') {
        return [{ ...flow, phase: 'idle', state: PaymentState.none, asked: undefined }, []];
      }
      return [{ ...flow, payment: { ...payment, joins: false } }, []];
  }
}

/** It was taken for ended while its checkout was still open. */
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
  { owner, amount, joins }: PaymentEvent & { kind: 'pay' },
  at: number,
): Step {
  const { deposit } = flow;
  const count = flow.count + 1;
  const payment = {
    number: count,
    owner,
    amount,
    joins,
    hasRetried: false,
    looksAgain: !!deposit?.hasArrived,
  };
  const begun = { ...flow, count, payment, trouble: undefined, state: PaymentState.creatingOrder };
  if (deposit?.hasArrived === false) return ask({ ...begun, phase: 'checking' }, 'readDeposit', at);
  // A fee waits for the money that is on its way. Who adds cash wants more.
  if (deposit && joins) return credit(begun, deposit, at);
  return [{ ...begun, phase: 'ordering', deposit: undefined }, [{ kind: 'order' }]];
}

const ask = (flow: PaymentFlow, kind: 'readDeposit' | 'readWallet' | 'readSplit', at: number): Step => [
  { ...flow, asked: at },
  [{ kind, asked: at }],
];

function fail(flow: PaymentFlow, { error, trace }: { error: string; trace: string }): Step {
  const state = PaymentState.orderCreationFailed({ error, trace });
  return [{ ...flow, phase: 'idle', state }, [{ kind: 'tellFailure', error }]];
}

/** What is on its way may be a deposit from before. */
export const amountOf = ({ deposit, payment }: PaymentFlow): Paise =>
  deposit?.amount ?? payment?.amount ?? NO_MONEY;

const done = (flow: PaymentFlow, status: PaymentStatusEnum) =>
  PaymentState.checkOutDone({
    status,
    amount: amountOf(flow),
    message: status === 'timeOut' ? STILL_OPEN : null,
  });

const finish = (flow: PaymentFlow, status: PaymentStatusEnum, reason: string): Step => [
  { ...flow, phase: 'idle', watch: undefined, asked: undefined, state: done(flow, status) },
  [{ kind: 'tellOutcome', status, reason }],
];

const confirm = (flow: PaymentFlow, at: number): Step => [
  {
    ...flow,
    phase: 'confirming',
    state: PaymentState.waitingForResult,
    watch: { until: at + CONFIRMATION_LIMIT, seen: at },
    asked: undefined,
  },
  [],
];

function arrive(flow: PaymentFlow, at: number): Step {
  const { deposit } = flow;
  if (!deposit) return [flow, []];
  const [credited, effects] = credit(flow, { ...deposit, hasArrived: true }, at);
  return [credited, [{ kind: 'tellOutcome', status: 'success' }, ...effects]];
}

function credit(flow: PaymentFlow, deposit: Deposit, at: number): Step {
  const watch = { until: at + CREDIT_LIMIT, seen: at };
  const arrived = { ...flow, deposit, state: done({ ...flow, deposit }, 'success') };
  return ask({ ...arrived, phase: 'crediting', watch }, 'readWallet', at);
}

/** A prize may come in between, so another total alone does not mean that this deposit is in the wallet. */
function look(flow: PaymentFlow, deposit: Deposit, total: Paise, at: number): Step {
  const isCredited = deposit.total !== undefined && total >= add(deposit.total, deposit.amount);
  const seen: PaymentFlow = { ...flow, trouble: undefined, deposit: { ...deposit, isCredited } };
  if (!flow.payment?.joins) return isCredited ? settle(seen) : [seen, []];
  return total === deposit.total ? [seen, []] : ask(seen, 'readSplit', at);
}

/** The wallet has been waited for. */
function settle(flow: PaymentFlow, end?: 'join' | 'late'): Step {
  const { payment, deposit } = flow;
  const isLate = end === 'late' && !deposit?.isCredited;
  const settled: PaymentFlow = {
    ...flow,
    phase: 'idle',
    watch: undefined,
    asked: undefined,
    // Whoever pays again for the same fee first waits once more for this money.
    deposit: isLate && !payment?.looksAgain ? deposit : undefined,
    trouble: isLate ? 'late' : undefined,
  };
  return [settled, [{ kind: 'refreshMoney' }, ...(end === 'join' ? [{ kind: 'join' } as const] : [])]];
}

function pass(flow: PaymentFlow, at: number): Step {
  const { watch, phase } = flow;
  if (!watch) return [flow, []];
  const hasSlept = at - watch.seen > 2 * PERIOD;
  if (at >= watch.until && !hasSlept) return expire(flow, at);
  const awake = {
    ...flow,
    watch: { seen: at, until: hasSlept ? Math.max(watch.until, at + WAKING_LIMIT) : watch.until },
  };
  if (flow.asked !== undefined && !hasSlept) return [awake, []];
  return ask(awake, phase === 'confirming' ? 'readDeposit' : 'readWallet', at);
}

function expire(flow: PaymentFlow, at: number): Step {
  if (flow.phase === 'confirming') return finish(flow, 'timeOut', 'Payment timed out');
  return flow.payment?.joins ? ask({ ...flow, watch: undefined }, 'readSplit', at) : settle(flow);
}
