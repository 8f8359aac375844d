import { DAY_MS } from '../../src/value/moment.ts';
import type { World } from '../world.ts';

export const wallets = ['bonus', 'deposit_bonus', 'deposit', 'winnings', 'earnings'] as const;
export type Wallet = (typeof wallets)[number];
/** Paise in each wallet. */
export type Balances = Record<Wallet, number>;

/** One booking in one wallet. */
export interface LedgerLine {
  readonly id: string;
  readonly userID: string;
  readonly at: number;
  /** Below zero when money was taken. */
  readonly paise: number;
  readonly wallet: Wallet;
  readonly type: string;
  /** The ids that connect lines of one event: of a contest and a join request, of a deposit or of a withdrawal. */
  readonly data: Readonly<Record<string, unknown>>;
}

export type Booking = Pick<LedgerLine, 'paise' | 'wallet' | 'type'>;

/** A change of a payment's state. The first step of a payment also holds what it is about. */
interface PaymentStep {
  readonly paymentID: string;
  readonly userID: string;
  readonly at: number;
  readonly state: string;
  readonly opening?: Pick<Payment, 'kind' | 'paise' | 'data'>;
}

export interface Payment {
  readonly id: string;
  readonly kind: 'deposit' | 'withdrawal';
  readonly userID: string;
  readonly createdAt: number;
  readonly paise: number;
  readonly data: Readonly<Record<string, unknown>>;
  readonly state: string;
}

/** Bonus money lasts for a week after the last of it came in. */
const BONUS_LASTS_MS = 7 * DAY_MS;

/**
 * All money of all players, as a list of bookings. Lines are added and never changed; balances and histories are computed
 * from them.
 */
export class Ledger {
  readonly #lines = new Map<string, LedgerLine[]>();
  readonly #steps = new Map<string, PaymentStep[]>();

  constructor(private readonly world: World) {}

  /** Books lines of one event. Amounts of zero are left out. */
  book(
    userID: string,
    bookings: readonly Booking[],
    data: LedgerLine['data'] = {},
    at = this.world.now(),
  ): void {
    const lines = this.#lines.get(userID) ?? [];
    this.#lines.set(userID, lines);
    for (const booking of bookings)
      if (booking.paise !== 0) lines.push({ id: this.world.nextId('line'), userID, at, data, ...booking });
    if (bookings.some(({ wallet, paise }) => wallet === 'bonus' && paise > 0))
      this.world.events.at(at + BONUS_LASTS_MS, () => this.#expireBonus(userID));
  }

  /** When the player's bonus will be taken back; null when there is none. */
  bonusExpiry(userID: string): number | null {
    const last = this.lines(userID).find(({ wallet, paise }) => wallet === 'bonus' && paise > 0);
    return last && this.balances(userID).bonus > 0 ? last.at + BONUS_LASTS_MS : null;
  }

  #expireBonus(userID: string): void {
    const expiry = this.bonusExpiry(userID);
    if (expiry === null || expiry > this.world.now()) return;
    const paise = -this.balances(userID).bonus;
    this.book(userID, [{ wallet: 'bonus', type: 'bonus_expired', paise }]);
  }

  /** Begins a deposit or a withdrawal, and returns its id. It books nothing. */
  openPayment(
    userID: string,
    opening: Pick<Payment, 'kind' | 'paise' | 'data'>,
    state: string,
    at = this.world.now(),
  ): string {
    const paymentID = this.world.nextId('payment');
    const steps = this.#steps.get(userID) ?? [];
    this.#steps.set(userID, steps);
    steps.push({ paymentID, userID, at, state, opening });
    return paymentID;
  }

  setPaymentState({ id, userID }: Pick<Payment, 'id' | 'userID'>, state: string): void {
    this.#steps.get(userID)?.push({ paymentID: id, userID, at: this.world.now(), state });
  }

  /** The lines of all players. */
  allLines(): readonly LedgerLine[] {
    return [...this.#lines.values()].flat();
  }

  /** Newest first. */
  lines(userID: string): LedgerLine[] {
    return (this.#lines.get(userID) ?? []).toReversed();
  }

  balances(userID: string): Balances {
    const balances: Balances = { bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0, earnings: 0 };
    for (const { wallet, paise } of this.#lines.get(userID) ?? []) balances[wallet] += paise;
    return balances;
  }

  /** Newest first. */
  payments(userID: string): Payment[] {
    const payments = new Map<string, Payment>();
    for (const { paymentID: id, at: createdAt, state, opening } of this.#steps.get(userID) ?? []) {
      const known = payments.get(id);
      if (known) payments.set(id, { ...known, state });
      else if (opening) payments.set(id, { id, userID, createdAt, state, ...opening });
    }
    return [...payments.values()].reverse();
  }

  payment(id: string): Payment | undefined {
    const owner = [...this.#steps].find(([, steps]) => steps.some(({ paymentID }) => paymentID === id));
    return owner && this.payments(owner[0]).find((payment) => payment.id === id);
  }
}
