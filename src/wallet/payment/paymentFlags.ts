import { provider, providerFamily } from '../../container/providers.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';
import { PaymentState } from './PaymentState.ts';
import { isPaying, mayRetry, type PaymentFlow } from './paymentMachine.ts';

/** How a payment stands for one of the views that can ask for it. */
export interface PaymentFlags {
  /** The state of this owner's payment; `none` while another view pays. */
  readonly state: PaymentState;
  /** Its own payment runs, from the tap until the wallet holds the money. */
  readonly isPaying: boolean;
  /** What went wrong with it. A deposit that is still on its way is told by `depositsOnTheirWayProvider`. */
  readonly error: TextKey | undefined;
  readonly amount: Paise;
  readonly mayRetry: boolean;
}

export function flagsOf(flow: PaymentFlow, owner: string): PaymentFlags {
  const isOwn = flow.payment?.owner === owner;
  return {
    state: isOwn ? flow.state : PaymentState.none,
    isPaying: isOwn && isPaying(flow),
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

/** Every button that pays is busy while anybody's payment runs. */
export const isPayBusyProvider = provider('isPayBusyProvider', (ref) =>
  ref.watch(juspayPaymentNotifierProvider, isPaying),
);
