import { apiProvider } from '../../api/client.ts';
import { isOutcomeUnknown, isRefusal } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { DAY_MS } from '../../value/moment.ts';
import { add, fromRupees, NO_MONEY, type Paise, smaller, toRupees } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import { moneyEpochProvider, moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { getDepositDetail, startPollingJuspayOrderStatus } from '../operations.ts';

const LOOK_EVERY_MS = 15_000;
/** A deposit may be called successful so long before its money is in the wallet. */
const CREDITED_WITHIN_MS = 10_000;
/** A fee that lacks as much as before may have been read after the money had come. */
const AWAITED_FOR_FEE_MS = 60_000;
/** The server hears from the payment provider so long after it was told to check an order. */
const HEARD_WITHIN_MS = 10_000;

export interface Deposit {
  readonly id: string;
  readonly amount: Paise;
  /**
   * created: its checkout has been opened; left: the phone has ended the app since then; open: it is paid, or still may
   * be; made: the server has the money; booked: the wallet has it.
   */
  readonly state: 'created' | 'left' | 'open' | 'made' | 'booked';
  /** The wallet's total before this money came. Unknown once other money has moved. */
  readonly total?: Paise | undefined;
  readonly madeAt?: number;
}

/** Whether the server's word for it counts. */
const isOpen = ({ state }: Deposit): boolean => state === 'left' || state === 'open';
const isMade = ({ state }: Deposit): boolean => state === 'made';

/** A view that tells of them. */
interface Viewer {
  /** Whether the wallet lacks less by now for the view's fee. Undefined where it lacks nothing. */
  readonly hasCome: () => Promise<boolean | undefined>;
}

/** The player's deposits until their money is in the wallet, whatever has become of the payments that ordered them. */
class DepositsOnTheirWayNotifier extends Notifier<readonly Deposit[]> {
  /** Players also leave a checkout in which they have paid, so money may come that is not looked for any more. */
  mayHaveCome = false;
  #isAlive = () => false;
  #isInForeground = true;
  #timer: ReturnType<typeof setInterval> | undefined;
  readonly #viewers = new Set<Viewer>();
  /** When the server was told to check them. */
  readonly #toldAt = new Map<string, number>();

  build(): readonly Deposit[] {
    this.ref.watch(playerIdProvider);
    this.#isAlive = this.begin('life');
    const { appLife } = this.ref.read(platformProvider);
    const leave = appLife.onForegroundChange((isInForeground) => {
      this.#isInForeground = isInForeground;
      this.#lookAgain();
    });
    this.ref.onDispose(leave);
    this.ref.onDispose(() => clearInterval(this.#timer));
    this.ref.listen(moneyEpochProvider, () => this.#change((deposit) => ({ ...deposit, total: undefined })));
    this.ref.afterBuild(this.#follow);
    const kept = keptDeposits(this.ref);
    this.mayHaveCome ||= kept.length > 0;
    return kept;
  }

  /** For a view that opens. What has come before is no news any more. */
  watch(viewer: Viewer): () => void {
    this.#change((deposit) => (deposit.state === 'booked' ? undefined : deposit));
    this.#viewers.add(viewer);
    this.#follow();
    return () => {
      this.#viewers.delete(viewer);
    };
  }

  /**
   * "created" before the checkout opens, since the phone may end the app while the player pays in another one; "open"
   * once it reports a payment that is made or still open.
   */
  note(deposit: Deposit): void {
    this.mayHaveCome = true;
    const known = this.state.find(({ id }) => id === deposit.id);
    if (!known) this.#set([...this.state, deposit]);
    // Other money may have come since it was ordered.
    else if (known.state === 'created')
      this.#change((one) => (one === known ? { ...deposit, total: known.total } : one));
  }

  /** For one whose payment has ended, while another may have come. One that may still be paid stays. */
  drop(id: string): void {
    this.#change((deposit) => (deposit.id === id && deposit.state === 'created' ? undefined : deposit));
    this.#lookAgain();
  }

  /**
   * The server asks the payment provider what has become of an order only when it is told to. `mayChange`: the player may
   * still pay, so that it will have to be told again.
   */
  async haveChecked(id: string, { mayChange = false } = {}): Promise<void> {
    if (!mayChange) this.#toldAt.set(id, performance.now());
    try {
      await this.ref.read(apiProvider).send(startPollingJuspayOrderStatus, { depositID: id });
    } catch (error) {
      reportFailure(this.ref, 'asking for the order status', error);
      if (isOutcomeUnknown(error)) this.#toldAt.delete(id);
    }
  }

  /** Gives the server's word for the state of a deposit. `total`: what the wallet held before. */
  async read(id: string, total?: Paise): Promise<string> {
    const { state, rmgRupees, createdAt } = await this.ref
      .read(apiProvider)
      .send(getDepositDetail, { id })
      .catch((error) => {
        if (isRefusal(error)) this.#forgetLeft(id);
        throw error;
      });
    if (state === 'created') this.#forgetLeft(id);
    const isOld = readServerNow(this.ref) - createdAt.epochMilliseconds > DAY_MS;
    this.#change((deposit) => {
      if (deposit.id !== id || isMade(deposit) || deposit.state === 'booked') return deposit;
      const read = { ...deposit, amount: rmgRupees };
      if (isOld || state === 'failed' || state === 'cancelled') return undefined;
      if (state === 'success') return { ...read, state: 'made', madeAt: performance.now() };
      if (state === 'created') return read;
      return { ...read, state: 'open', total: total ?? deposit.total };
    });
    return state;
  }

  /** The server knows of no payment, once it has had the time to hear of one from the payment provider. */
  #forgetLeft(id: string): void {
    const toldAt = this.#toldAt.get(id) ?? performance.now();
    if (performance.now() - toldAt < HEARD_WITHIN_MS) return;
    this.#change((deposit) => (deposit.id === id && deposit.state === 'left' ? undefined : deposit));
  }

  /** Looks all of them up, and what the wallet holds. Fails when the server does not tell of one. */
  async look(): Promise<void> {
    if (!this.state.some((deposit) => isOpen(deposit) || isMade(deposit))) return;
    const total = await this.readTotal();
    if (!this.#isAlive()) return;
    const read = async ({ id }: Deposit) => {
      if (!this.#toldAt.has(id)) await this.haveChecked(id);
      await this.read(id, total);
    };
    const answers = await Promise.allSettled(this.state.filter(isOpen).map(read));
    if (this.state.some(isMade)) await this.#lookIntoWallet(total);
    const failure = answers.find((answer) => answer.status === 'rejected');
    if (failure) throw failure.reason;
  }

  /** A fee goes by what it lacks; without one the wallet's total tells whether the money is there. */
  async #lookIntoWallet(total: Paise | undefined): Promise<void> {
    const answers = await Promise.all([...this.#viewers].map(({ hasCome }) => hasCome().catch(() => false)));
    // What one deposit has added is not the money of another.
    let come = NO_MONEY;
    const booked = new Set<string>();
    for (const { id, amount, total: before } of this.state.filter(isMade)) {
      if (before === undefined || total === undefined || total < add(before, come, amount)) continue;
      come = add(come, amount);
      booked.add(id);
    }
    if (answers.includes(true) && booked.size === 0) return this.book();
    const awaitedForMs = answers.includes(false) ? AWAITED_FOR_FEE_MS : CREDITED_WITHIN_MS;
    this.#settle((deposit) => {
      if (booked.has(deposit.id)) return { ...deposit, state: 'booked' };
      if (deposit.total !== undefined && total !== undefined)
        return { ...deposit, total: smaller(total, add(deposit.total, come)) };
      const { madeAt = 0 } = deposit;
      const isGivenUp =
        isMade(deposit) && deposit.total === undefined && performance.now() - madeAt >= awaitedForMs;
      return isGivenUp ? undefined : deposit;
    });
  }

  /** The wallet holds the money of all that the server has. */
  book(): void {
    if (!this.state.some(isMade)) return;
    this.#settle((deposit) =>
      isMade(deposit) ? { ...deposit, state: 'booked' } : { ...deposit, total: undefined },
    );
  }

  #settle(update: (deposit: Deposit) => Deposit | undefined): void {
    const settled = new Map(this.state.map((deposit) => [deposit.id, update(deposit)]));
    const isNews = this.state.some((deposit) => isMade(deposit) && settled.get(deposit.id)?.state !== 'made');
    // It makes the totals unknown, which are known here.
    if (isNews && this.#isAlive()) moneyHasMoved(this.ref);
    this.#change((deposit) => (settled.has(deposit.id) ? settled.get(deposit.id) : deposit));
  }

  /** What the wallet holds. Undefined when it cannot be read. */
  async readTotal(): Promise<Paise | undefined> {
    try {
      return (await this.ref.notifier(walletStateNotifierProvider).updateTotalRupees()).rmgRupees;
    } catch (error) {
      reportFailure(this.ref, 'updating user rmgWallet', error);
      return undefined;
    }
  }

  #lookAgain = (): void => {
    if (!this.#isInForeground) return;
    this.look().catch((error) => reportFailure(this.ref, 'looking up the deposits', error));
  };

  /** As long as somebody sees them, or the last run of the app has left a question. */
  #follow = (): void => {
    clearInterval(this.#timer);
    this.#lookAgain();
    this.#timer = setInterval(() => {
      if (this.#viewers.size > 0 || this.state.some(({ state }) => state === 'left')) this.#lookAgain();
      else clearInterval(this.#timer);
    }, LOOK_EVERY_MS);
  };

  #change(update: (deposit: Deposit) => Deposit | undefined): void {
    if (this.#isAlive()) this.#set(this.state.flatMap((deposit) => update(deposit) ?? []));
  }

  #set(next: readonly Deposit[]): void {
    if (equals(next, this.state)) return;
    this.state = next;
    keep(
      this.ref,
      next.filter(({ state }) => state !== 'booked'),
    );
  }
}

export const depositsOnTheirWayProvider = notifierProvider(
  'depositsOnTheirWayProvider',
  DepositsOnTheirWayNotifier,
  { keepAlive: true },
);

/** Holds "12@150 13": the ids, and the wallet's total where it is known. The server tells the rest. */
const KEPT = 'order_in_checkout';
const keyOf = (ref: Reader) => {
  const player = ref.read(playerIdProvider);
  return player ? (`${KEPT} of ${player}` as const) : KEPT;
};

function keptDeposits(ref: Reader): readonly Deposit[] {
  const { getString } = ref.read(preferencesServiceProvider);
  const kept = `${getString(keyOf(ref)) ?? ''} ${getString(KEPT) ?? ''}`.split(' ').filter(Boolean);
  return [...new Set(kept)].map((one) => {
    const [id = '', rupees] = one.split('@');
    const total = rupees === undefined ? undefined : fromRupees(Number(rupees));
    return { id, amount: NO_MONEY, state: 'left', total };
  });
}

async function keep(ref: Reader, deposits: readonly Deposit[]): Promise<void> {
  const { getString, set, remove } = ref.read(preferencesServiceProvider);
  const key = keyOf(ref);
  const kept = deposits
    .map(({ id, total }) => (total === undefined ? id : `${id}@${toRupees(total)}`))
    .join(' ');
  try {
    if (!kept) await remove(key);
    else if (kept !== getString(key)) await set(key, kept);
    // Written before the player's id was known.
    if (key !== KEPT) await remove(KEPT);
  } catch (error) {
    reportFailure(ref, 'keeping the deposits', error);
  }
}
