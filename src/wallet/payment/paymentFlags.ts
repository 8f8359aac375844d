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
  /** Its own deposit is in the wallet, and nobody waits any more. */
  readonly isBooked: boolean;
  readonly error: PaymentError | undefined;
  readonly amount: Paise;
  readonly mayRetry: boolean;
}

interface PaymentError {
  readonly key: TextKey;
  /** For the text. */
  readonly amount?: Paise;
  /** The deposit is still under way: the list of deposits tells how it goes on. */
  readonly isOpen: boolean;
}

export function flagsOf(flow: PaymentFlow, owner: string): PaymentFlags {
  const isOwn = flow.payment?.owner === owner;
  const state = isOwn ? flow.state : PaymentState.none;
  const isAwaitingCredit = isOwn && flow.phase === 'crediting';
  return {
    isPayBusy: isPaying(flow),
    state,
    isLoading: isOwn && isPaying(flow) && !isAwaitingCredit,
    isAwaitingCredit,
    isBooked: !isPaying(flow) && !flow.trouble && state.kind === 'checkOutDone' && state.status === 'success',
    error: isOwn ? errorOf(flow) : undefined,
    amount: state.kind === 'checkOutDone' ? state.amount : (flow.payment?.amount ?? NO_MONEY),
    mayRetry: isOwn && mayRetry(flow),
  };
}

function errorOf({ state, trouble }: PaymentFlow): PaymentError | undefined {
  if (state.kind !== 'checkOutDone') return undefined;
  const { status, amount } = state;
  if (trouble === 'delayed') return { key: 'walletScreen.depositDelay', isOpen: true };
  // Only the server knows that money is on its way.
  if (trouble === 'late') return { key: 'walletScreen.addfund', amount, isOpen: true };
  if (status === 'timeOut') return { key: 'walletScreen.notConfirmed', amount, isOpen: true };
  if (status === 'canceled') return { key: 'walletScreen.paymentCancel', isOpen: false };
  return status === 'failed' ? { key: 'walletScreen.nothingAdded', isOpen: false } : undefined;
}

export const paymentFlagsProvider = providerFamily<{ readonly owner: string }, PaymentFlags>(
  'paymentFlagsProvider',
  (ref, { owner }) => ref.watch(juspayPaymentNotifierProvider, (flow) => flagsOf(flow, owner)),
);

export const isPayBusyProvider = provider('isPayBusyProvider', (ref) =>
  ref.watch(juspayPaymentNotifierProvider, isPaying),
);
