import type { Paise } from '../../value/paise.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';

/** How a payment stands for the player. Payments end with all of them but `processing`. */
export type PaymentStatusEnum = 'success' | 'failed' | 'canceled' | 'processing' | 'timeOut';

export type PaymentState = UnionOf<typeof PaymentState>;
export const PaymentState = union('PaymentState', {
  none: nothing,
  creatingOrder: nothing,
  orderCreationFailed: holds<{ error: string; trace: string }>(),
  showingCheckoutUI: nothing,
  waitingForResult: nothing,
  checkOutDone: holds<{ status: PaymentStatusEnum; amount: Paise }>(),
});
