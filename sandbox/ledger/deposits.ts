import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import type { Payment } from './ledger.ts';
import { toPaise, toRupees } from './money.ts';
import { cashBackOf } from './offers.ts';

interface Order {
  readonly amount: number;
  readonly bundleID?: string | null;
  readonly dealIDs?: readonly string[] | null;
}

/** How a payment ends, and after how many seconds. */
export interface Outcome {
  readonly outcome: 'paid' | 'refused' | 'pending' | 'cancelled';
  readonly seconds?: number;
  /** How much later than the deposit's success the money is in the wallet. */
  readonly creditSeconds?: number;
}

/** Creates an order. No money moves before it is settled. */
export function orderDeposit(world: World, userID: string, { amount, bundleID, dealIDs }: Order) {
  world.features.requireOpen('deposit', world.now());
  const paise = toPaise(amount);
  if (!(paise > 0)) throw new Refusal('Choose an amount above ₹0');
  const opening = { kind: 'deposit', paise, data: { bundleID, dealIDs } } as const;
  const depositID = world.ledger.openPayment(userID, opening, 'created');
  return {
    depositID,
    sdkPayload: {
      requestId: depositID,
      service: 'in.juspay.hyperpay',
      payload: {
        action: 'paymentPage',
        orderId: depositID,
        amount: toRupees(paise).toFixed(2),
        currency: 'INR',
      },
    },
  };
}

/** Plays the bank's answer to an order. An order can be settled once. */
export function settleDeposit(
  world: World,
  deposit: Payment,
  { outcome, seconds = 3, creditSeconds = 0 }: Outcome,
): void {
  if (deposit.state !== 'created') throw new Error(`Deposit ${deposit.id} is ${deposit.state} already`);
  world.ledger.setPaymentState(deposit, outcome === 'cancelled' ? 'cancelled' : 'pending');
  if (outcome === 'pending' || outcome === 'cancelled') return;
  world.events.after(seconds * 1000, () => {
    world.ledger.setPaymentState(deposit, outcome === 'paid' ? 'success' : 'failed');
    if (outcome === 'refused') return;
    if (creditSeconds) world.events.after(creditSeconds * 1000, () => credit(world, deposit));
    else credit(world, deposit);
  });
}

/** The tax in a deposit: 28 of 128 rupees. The player gets it back as deposit bonus. */
export const gstOf = (paise: number): number => Math.round((paise * 28) / 128);

function credit(world: World, deposit: Payment): void {
  const { id, userID, paise } = deposit;
  const gst = gstOf(paise);
  const bookings = [
    { wallet: 'deposit', type: 'juspay_deposit', paise: paise - gst },
    { wallet: 'deposit_bonus', type: 'deposit_gst_as_deposit_bonus', paise: gst },
    { wallet: 'bonus', type: 'deposit_deal', paise: cashBackOf(world, deposit) },
  ] as const;
  world.ledger.book(userID, bookings, { depositID: id });
  world.friends.reachStep(userID, 'first_deposit_made');
}
