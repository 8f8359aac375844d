import { flag, maybe, or, rupees, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import type { DepositDetail } from '../../models/wallet.ts';
import { DAY_MS } from '../../value/moment.ts';
import { NO_MONEY } from '../../value/paise.ts';

/** The money is in the wallet at most so long after the server has called its deposit successful. */
const CREDITED_WITHIN_MS = 10_000;
/** So much later nobody waits for the money any more. */
const MOST_LATE_MS = 45_000;
const SUCCESS_IS_NEWS_FOR_MS = 60_000;

/** What the phone keeps of an order. Times are the server's, in milliseconds since 1970. */
export type KeptDeposit = RecordOf<typeof KeptDeposit>;
export const KeptDeposit = record('KeptDeposit', () => ({
  id: text,
  /** Nothing for one that an earlier version of the app has kept, until the server tells it. */
  amount: or(rupees, 0),
  orderedAt: whole,
  /** By then its money is in the wallet. Null until the server has called it successful. */
  creditedBy: maybe(whole),
  /** Its money has been seen there, or spent from there. An earlier version has kept 0 in `creditedBy` for that. */
  isInWallet: or(flag, false),
}));

/** An order from before its checkout opens until the server has ended it. */
export interface Deposit extends KeptDeposit {
  /**
   * checkout: it can be paid there; confirming: the payment waits for the server's word or for the money; unopened: the
   * checkout could not open; denied: the player was told that nothing was paid; over: the payment has ended otherwise, or
   * with the last run of the app.
   */
  readonly payment: 'checkout' | 'confirming' | 'unopened' | 'denied' | 'over';
  /** The server knows that it is being paid. */
  readonly isPending: boolean;
}

/** What the player reads of a deposit. */
export type DepositLine = 'successful' | 'notConfirmed';

export const isSuccessful = ({ creditedBy }: Deposit): boolean => creditedBy !== null;

export function lineOf(deposit: Deposit): DepositLine | undefined {
  const { amount, payment, isPending } = deposit;
  if (amount === NO_MONEY) return undefined;
  if (isSuccessful(deposit)) return 'successful';
  return isPending || payment === 'confirming' || payment === 'over' ? 'notConfirmed' : undefined;
}

export const isPaymentOver = ({ payment }: Pick<Deposit, 'payment'>): boolean =>
  payment !== 'checkout' && payment !== 'confirming';

/**
 * What an answer of the server makes of a deposit. Undefined: it has ended. `isChecked`: the server has had the time to ask
 * the payment provider about it.
 */
export function learn(
  deposit: Deposit,
  { state, rmgRupees: amount }: DepositDetail,
  isChecked: boolean,
  now: number,
): Deposit | undefined {
  if (state === 'success')
    return { ...deposit, amount, creditedBy: deposit.creditedBy ?? now + CREDITED_WITHIN_MS };
  const hasFailed = state === 'failed' || state === 'cancelled';
  // In an open checkout the player can try again.
  if (hasFailed && deposit.payment !== 'checkout') return undefined;
  const isUnpaid = hasFailed || state === 'created';
  if (isUnpaid && isPaymentOver(deposit) && isChecked) return undefined;
  return { ...deposit, amount, isPending: !isUnpaid };
}

export const isOld = ({ orderedAt }: Deposit, now: number): boolean => now - orderedAt > DAY_MS;

/** Views that open from now on need not tell of it. */
export const isOldNews = ({ creditedBy, isInWallet }: Deposit, now: number): boolean =>
  isInWallet || (creditedBy !== null && now - creditedBy > SUCCESS_IS_NEWS_FOR_MS);

/** How long the money of a deposit may still need to the wallet. The phone's date may have been ahead at its success. */
export function creditWithinMs({ creditedBy, isInWallet }: Deposit, now: number): number {
  const left = isInWallet || creditedBy === null ? 0 : creditedBy - now;
  return left > 0 && left <= CREDITED_WITHIN_MS ? left : 0;
}

/** Whether the money is later than any wallet takes, or the phone's date was ahead at the success. */
export const isOverdue = ({ creditedBy }: Deposit, now: number): boolean =>
  creditedBy !== null && Math.abs(now - creditedBy) >= MOST_LATE_MS;
