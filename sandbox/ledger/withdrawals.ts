/*
 * Checks, books and settles withdrawals, and answers questions about those already made. A
 * withdrawal opens a payment, takes the whole amount from one wallet in two lines, and is settled
 * by a timed event that may book the money back. The daily count, the lifetime sum and the waived
 * tax are computed anew from the ledger's payments, and leave out those whose money came back.
 */
import { indianDayOf } from '../../src/value/indianDay.ts';
import { type Account, allowances } from '../accounts/account.ts';
import { refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import type { Payment } from './ledger.ts';
import { sumText, toPaise } from './money.ts';

/**
 * Must stay above withdrawalLimits, which reads it through limits() while the module loads.
 */
const TAX_PERCENT = 30;

/** In rupees, by the player's prime status. */
export const withdrawalLimits = {
  prime: limits(50, 5000, 5, 1_000_000),
  dirty: limits(100, 500, 1, 5000),
  non_prime: limits(100, 500, 2, 10_000),
};

function limits(least: number, most: number, perDay: number, lifetime: number) {
  return {
    minAmountPerWithdrawal: least,
    maxAmountPerWithdrawal: most,
    maxWithdrawalCountPerDay: perDay,
    maxWithdrawalAmountOverLifetime: lifetime,
    tdsPercentage: TAX_PERCENT,
  };
}

/** The end of a payout, by the UPI address it goes to. All other addresses get their money. */
const payoutStates: Readonly<Record<string, string>> = {
  'fail@test': 'failed',
  'reject@test': 'rejected',
  'review@test': 'in_review',
  'slow@test': 'processing',
};
const hasComeBack = (state: string) => state === 'failed' || state === 'rejected';

interface Withdrawal {
  readonly amount: number;
  readonly upi: string;
  readonly walletType?: string | null;
}

const taxOf = (paise: number): number => Math.round((paise * TAX_PERCENT) / 100);

/** The tax on a withdrawal. None is taken while the app's configuration hides it. */
export const taxTaken = ({ config }: World, paise: number): number =>
  config('tds_in_withdrawal') === 'true' ? taxOf(paise) : 0;

/** Takes the money at once. Ten seconds later the payout has arrived, or the money is back. */
export function withdraw(world: World, account: Account, { amount, upi, walletType }: Withdrawal): void {
  const { ledger } = world;
  // Whatever is not "earnings", a missing type included, draws on the winnings.
  const wallet = walletType === 'earnings' ? 'earnings' : 'winnings';
  const paise = toPaise(amount);
  // Comes before the payment is opened, so a refused withdrawal leaves no trace in the ledger.
  checkMayWithdraw(world, account, paise, upi, ledger.balances(account.id)[wallet]);

  const taken = taxTaken(world, paise);
  // The payment's own amount is what reaches the player; data.taken is what leaves the wallet. For
  // 200 rupees with tax, that is 14000 and 20000 paise, with nothing waived. Without tax, both are
  // 20000 and 6000 is waived.
  const opening = {
    kind: 'withdrawal',
    paise: paise - taken,
    data: { taken: paise, waived: taxOf(paise) - taken },
  } as const;
  const id = ledger.openPayment(account.id, opening, 'processing');
  // Together the two lines take exactly the requested amount. When no tax is taken, the ledger
  // drops the tax line because it is zero.
  const bookings = [
    { wallet, type: 'tds_deducted', paise: -taken },
    { wallet, type: 'withdrawal_placed', paise: taken - paise },
  ] as const;
  ledger.book(account.id, bookings, { withdrawalID: id });

  world.events.after(10_000, () => {
    const state = payoutStates[upi] ?? 'success';
    ledger.setPaymentState({ id, userID: account.id }, state);
    if (!hasComeBack(state)) return;
    // Mirrors the two lines above in the same wallet, with the amounts fixed at the start, so a
    // later change of the tax setting cannot alter the refund.
    const back = [
      { wallet, type: 'tds_refunded', paise: taken },
      { wallet, type: 'refund', paise: paise - taken },
    ] as const;
    ledger.book(account.id, back, { withdrawalID: id });
  });
}

/** A player's withdrawals, without those whose money has come back. */
const paidOut = (world: World, userID: string): Payment[] =>
  world.ledger.payments(userID).filter(({ kind, state }) => kind === 'withdrawal' && !hasComeBack(state));

/**
 * Sums amounts before tax, so the tax counts towards the lifetime limit.
 */
const takenBy = (payments: readonly Payment[]) =>
  payments.reduce((sum, { data }) => sum + Number(data.taken), 0);

/**
 * Goes by the Indian calendar day on which the withdrawal was placed. One still being processed
 * counts; once it has failed or been rejected, it no longer does.
 */
export const withdrawalsToday = (world: World, userID: string): number =>
  paidOut(world, userID).filter(({ createdAt }) => indianDayOf(createdAt) === indianDayOf(world.now()))
    .length;

export const taxWaived = (world: World, userID: string): number =>
  paidOut(world, userID).reduce((sum, { data }) => sum + Number(data.waived), 0);

function checkMayWithdraw(world: World, account: Account, paise: number, upi: string, balance: number): void {
  const limit = withdrawalLimits[account.primeStatus];
  const least = toPaise(limit.minAmountPerWithdrawal);
  const most = toPaise(limit.maxAmountPerWithdrawal);
  const lifetime = toPaise(limit.maxWithdrawalAmountOverLifetime);
  world.features.requireOpen('withdrawal', world.now());
  refuseWhen([
    [!allowances(account).isWithdrawalAllowed, 'Your strikes do not allow withdrawals'],
    [!account.panNumber, 'Verify your PAN before you withdraw'],
    [!/^[\w.-]{2,}@[a-z][a-z\d.-]*[a-z\d]$/i.test(upi), 'This UPI id is not valid'],
    [!(paise > 0), 'Enter an amount above ₹0'],
    [paise > balance, `You can withdraw up to ${sumText(balance)}`],
    [paise < least, `The smallest withdrawal is ${sumText(least)}`],
    [paise > most, `The largest withdrawal is ${sumText(most)}`],
    [
      withdrawalsToday(world, account.id) >= limit.maxWithdrawalCountPerDay,
      'You have made all your withdrawals for today',
    ],
    [
      takenBy(paidOut(world, account.id)) + paise > lifetime,
      `You can withdraw ${sumText(lifetime)} in all at your level`,
    ],
  ]);
}
