import { provider, providerFamily } from '../../container/providers.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';
import { PaymentState } from './PaymentState.ts';
import { isPaying, mayRetry, type PaymentFlow } from './paymentMachine.ts';

/** How a payment stands for one of the views that can ask for it. */
export interface PaymentFlags {
  /** Every button that pays is busy while anybody's payment runs. */
  readonly isPayBusy: boolean;
  /** The state of this owner's payment; `none` while another view pays. */
  readonly state: PaymentState;
  /** Its own payment runs, from the tap until the end is known. */
  readonly isLoading: boolean;
  /** Its own deposit has arrived, and the money is waited for. */
  readonly isAwaitingCredit: boolean;
  /** What went wrong with it. A deposit that is still on its way is told by `depositsOnTheirWayProvider`. */
  readonly error: TextKey | undefined;
  readonly amount: Paise;
  readonly mayRetry: boolean;
}

export function flagsOf(flow: PaymentFlow, owner: string): PaymentFlags {
  const isOwn = flow.payment?.owner === owner;
  const isAwaitingCredit = isOwn && flow.phase === 'crediting';
  return {
    isPayBusy: isPaying(flow),
    state: isOwn ? flow.state : PaymentState.none,
    isLoading: isOwn && isPaying(flow) && !isAwaitingCredit,
    isAwaitingCredit,
    error: isOwn ? errorOf(flow) : undefined,
    amount: flow.payment?.amount ?? NO_MONEY,
    mayRetry: isOwn && mayRetry(flow),
  };
}

function errorOf({ state, isDelayed }: PaymentFlow): TextKey | undefined {
  if (isDelayed) return 'walletScreen.depositDelay';
  if (state.kind !== 'checkOutDone') return undefined;
  if (state.status === 'canceled') return 'walletScreen.paymentCancel';
  return state.status === 'failed' ? 'walletScreen.nothingAdded' : undefined;
}

export const paymentFlagsProvider = providerFamily<{ readonly owner: string }, PaymentFlags>(
  'paymentFlagsProvider',
  (ref, { owner }) => ref.watch(juspayPaymentNotifierProvider, (flow) => flagsOf(flow, owner)),
);

export const isPayBusyProvider = provider('isPayBusyProvider', (ref) =>
  ref.watch(juspayPaymentNotifierProvider, isPaying),
);
