import { apiProvider } from '../../api/client.ts';
import { isRefusal } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { wholeList } from '../../models/kit/kinds.ts';
import type { RMGWallet } from '../../models/wallet.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { playerIdProvider } from '../../services/session/playerId.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { readStoredRecord, storePreference, storeRecord } from '../../services/storage/storedRecord.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { NO_MONEY, type Paise, subtract } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import { wait } from '../../value/wait.ts';
import { moneyHasMoved } from '../balance/moneyEpoch.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import { getDepositDetail, startPollingJuspayOrderStatus } from '../operations.ts';
import {
  creditWithinMs,
  type Deposit,
  isOld,
  isOldNews,
  isOverdue,
  isPaymentOver,
  isSuccessful,
  KeptDeposit,
  learn,
} from './deposit.ts';

const LOOK_EVERY_MS = 15_000;
/** The server hears from the payment provider so long after it was told to check an order. */
const CHECKED_WITHIN_MS = 10_000;
/** Between the looks after a payment that was denied. The server may hear of that later than the phone. */
const PAUSES_AFTER_DENIAL_MS = [3_000, 3_000, 4_000];

/** A prize that comes meanwhile is not the money of a deposit. */
const withoutPrizes = ({ rmgRupees, walletData }: RMGWallet): Paise =>
  subtract(rmgRupees, walletData.winnings);

/** The player's deposits until the server has ended them, whatever has become of the payments that ordered them. */
class DepositsOnTheirWayNotifier extends Notifier<readonly Deposit[]> {
  #isAlive = () => false;
  #isInForeground = true;
  #timer: ReturnType<typeof setInterval> | undefined;
  #viewers = 0;
  /** What the wallet held at the last look. */
  #wallet: RMGWallet | undefined;
  /** By deposit: when the server was told to check it, its checkout being closed. */
  readonly #toldAt = new Map<string, number>();
  /** Those that it has refused to check. */
  readonly #refused = new Set<string>();
  /** Those whose money seems to be in the wallet: that has grown by as much. */
  readonly #arrived = new Set<string>();
  /** Successful ones whose money is not looked for any more. */
  readonly #sought = new Set<string>();

  build(): readonly Deposit[] {
    this.ref.watch(playerIdProvider);
    this.#isAlive = this.begin('life');
    this.#wallet = undefined;
    const { appLife } = this.ref.read(platformProvider);
    const leave = appLife.onForegroundChange((isInForeground) => {
      this.#isInForeground = isInForeground;
      this.#lookAgain();
    });
    this.ref.onDispose(leave);
    this.ref.onDispose(() => clearInterval(this.#timer));
    this.ref.afterBuild(this.#follow);
    return keptDeposits(this.ref);
  }

  /** For as long as a view that tells of them can be seen. */
  watch(): () => void {
    this.#change((deposit) => (isOldNews(deposit, readServerNow(this.ref)) ? undefined : deposit));
    this.#viewers += 1;
    this.#follow();
    return () => {
      this.#viewers -= 1;
    };
  }

  /** Before a checkout opens, since the phone may end the app while the player pays, and at each step of the payment. */
  note({ id, amount, payment }: Pick<Deposit, 'id' | 'amount' | 'payment'>): void {
    const known = this.#find(id);
    if (known?.payment === payment) return;
    const isOver = isPaymentOver({ payment });
    if (known) this.#change((deposit) => (deposit === known ? { ...deposit, payment } : deposit));
    // One that is over and not known was ended by the server.
    else if (!isOver) {
      const kept = KeptDeposit({ id, amount, orderedAt: readServerNow(this.ref) });
      this.#set([...this.state, { ...kept, payment, isPending: false }]);
    }
    if (payment === 'confirming') this.#haveChecked(id);
    if (isOver) this.#follow();
    if (payment === 'denied') this.#lookSoon(id);
  }

  /** The wallet holds the money of this one. */
  noteCredit(id: string): void {
    this.#change((deposit) => (deposit.id === id ? { ...deposit, isInWallet: true } : deposit));
  }

  /** A fee has been paid with what was successful, unless its money may still be on its way. */
  noteFee(): void {
    const now = readServerNow(this.ref);
    const isAwaited = (deposit: Deposit) =>
      deposit.payment === 'confirming' ||
      (!this.#arrived.has(deposit.id) && creditWithinMs(deposit, now) > 0);
    this.#change((deposit) =>
      isSuccessful(deposit) && !isAwaited(deposit) ? { ...deposit, isInWallet: true } : deposit,
    );
  }

  /** The server asks the payment provider what has become of an order only when it is told to. */
  async #haveChecked(id: string): Promise<void> {
    // In an open checkout it can still be paid after that.
    const isLast = this.#find(id)?.payment !== 'checkout';
    const wasRefused = this.#refused.has(id);
    const noteTold = () => isLast && this.#toldAt.set(id, performance.now());
    try {
      await this.ref.read(apiProvider).send(startPollingJuspayOrderStatus, { depositID: id });
      noteTold();
    } catch (error) {
      reportFailure(this.ref, 'asking for the order status', error);
      if (!isRefusal(error)) return;
      // It would refuse each time.
      if (wasRefused) noteTold();
      this.#refused.add(id);
    }
  }

  /** Gives the server's word for the state of a deposit. */
  async read(id: string): Promise<string> {
    const asked = this.#find(id);
    const isChecked = performance.now() - (this.#toldAt.get(id) ?? Number.NaN) >= CHECKED_WITHIN_MS;
    const now = () => readServerNow(this.ref);
    try {
      const answer = await this.ref.read(apiProvider).send(getDepositDetail, { id });
      const { state } = answer;
      // Only a success still counts when the deposit has changed since the question.
      this.#change((deposit) =>
        deposit === asked || (deposit.id === id && state === 'success')
          ? learn(deposit, answer, isChecked, now())
          : deposit,
      );
      return state;
    } catch (error) {
      // Age alone ends none: the phone's date may be wrong.
      if (isRefusal(error))
        this.#change((deposit) => (deposit.id === id && isOld(deposit, now()) ? undefined : deposit));
      throw error;
    }
  }

  /** Asks the server about all of them, and reads the wallet meanwhile. One that it does not tell of stays. */
  async look(): Promise<void> {
    const awaited = this.state.filter(this.#isAwaited);
    if (awaited.length === 0) return;
    const open = awaited.filter((deposit) => !isSuccessful(deposit));
    for (const { id } of open) if (!this.#toldAt.has(id)) this.#haveChecked(id);
    const read = ({ id }: Deposit) =>
      this.read(id).catch((error) => reportFailure(this.ref, 'looking up a deposit', error));
    this.#seek(awaited);
    await Promise.all(open.map(read));
  }

  /** The server owes its word, or the money. */
  #isAwaited = (deposit: Deposit): boolean => !deposit.isInWallet && !this.#sought.has(deposit.id);

  /** Reads the wallet, where the money of a successful deposit arrives some seconds later. */
  async #seek(deposits: readonly Deposit[]): Promise<void> {
    const now = readServerNow(this.ref);
    if ((await this.readTotal()) === undefined) return;
    for (const deposit of deposits)
      if (isSuccessful(deposit) && (this.#arrived.has(deposit.id) || isOverdue(deposit, now)))
        this.#sought.add(deposit.id);
  }

  /** What the wallet holds; undefined when it cannot be read. If that has changed, all that shows money is read anew. */
  async readTotal(): Promise<Paise | undefined> {
    const wallet = this.ref.notifier(walletStateNotifierProvider);
    const held = wallet.state.data;
    try {
      const latest = await wallet.updateTotalRupees();
      if (!this.#isAlive()) return undefined;
      const before = this.#wallet ?? held;
      this.#wallet = latest;
      if (before) this.#noteGrowth(subtract(withoutPrizes(latest), withoutPrizes(before)));
      if (latest.rmgRupees !== before?.rmgRupees) moneyHasMoved(this.ref);
      return latest.rmgRupees;
    } catch (error) {
      reportFailure(this.ref, 'updating user rmgWallet', error);
      return undefined;
    }
  }

  #noteGrowth(growth: Paise): void {
    let left = growth;
    for (const { id, amount } of this.state) {
      if (this.#arrived.has(id) || amount === NO_MONEY || amount > left) continue;
      this.#arrived.add(id);
      left = subtract(left, amount);
    }
  }

  #lookAgain = (): void => {
    if (this.#isInForeground) this.look();
  };

  /** Looks now, and again as long as a view shows them or the server owes something for one whose payment is over. */
  #follow = (): void => {
    clearInterval(this.#timer);
    this.#lookAgain();
    this.#timer = setInterval(() => {
      const isOpen = (deposit: Deposit) =>
        isPaymentOver(deposit) && !deposit.isPending && this.#isAwaited(deposit);
      if (this.#viewers > 0 || this.state.some(isOpen)) this.#lookAgain();
      else clearInterval(this.#timer);
    }, LOOK_EVERY_MS);
  };

  /** Until the server has ended the deposit. */
  async #lookSoon(id: string): Promise<void> {
    const isCurrent = this.begin('looking soon');
    for (const pause of PAUSES_AFTER_DENIAL_MS) {
      await wait(pause);
      const deposit = this.#find(id);
      if (!isCurrent() || !this.#isInForeground || !deposit || isSuccessful(deposit)) return;
      this.look();
    }
  }

  #find = (id: string): Deposit | undefined => this.state.find((deposit) => deposit.id === id);

  #change(update: (deposit: Deposit) => Deposit | undefined): void {
    if (this.#isAlive()) this.#set(this.state.flatMap((deposit) => update(deposit) ?? []));
  }

  #set(next: readonly Deposit[]): void {
    if (equals(next, this.state)) return;
    this.state = next;
    keep(this.ref, next);
  }
}

export const depositsOnTheirWayProvider = notifierProvider(
  'depositsOnTheirWayProvider',
  DepositsOnTheirWayNotifier,
  { keepAlive: true },
);

const KeptDeposits = wholeList(KeptDeposit);

const KEPT = 'order_in_checkout';
const keyOf = (ref: Reader) => {
  const player = ref.read(playerIdProvider);
  return player ? (`${KEPT} of ${player}` as const) : KEPT;
};

function keptDeposits(ref: Reader): readonly Deposit[] {
  const { getString } = ref.read(preferencesServiceProvider);
  const kept = [...new Set([KEPT, keyOf(ref)] as const)].flatMap((key) => {
    const text = getString(key) ?? '';
    if (text.startsWith('[')) return readStoredRecord(ref, key, KeptDeposits) ?? [];
    // An earlier version has kept "12@150 13": their ids, and the wallet's total where it was known.
    const ids = text.split(' ').map((one) => one.replace(/@.*/, ''));
    return ids.filter(Boolean).map((id) => KeptDeposit({ id, orderedAt: readServerNow(ref) }));
  });
  return kept.map((deposit) => ({ ...deposit, payment: 'over', isPending: false }));
}

function keep(ref: Reader, deposits: readonly Deposit[]): void {
  const key = keyOf(ref);
  storeRecord(ref, key, KeptDeposits, deposits);
  // Written before the player's id was known.
  if (key !== KEPT && ref.read(preferencesServiceProvider).getString(KEPT)) storePreference(ref, KEPT, '');
}
