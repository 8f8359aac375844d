/*
 * Keeps the typed withdrawal form as one state and works out the tax on its amount. Edits pass
 * through #type, which first tells the sending notifier that the last outcome was seen and then
 * merges the change; an amount edit also schedules updateTds. Each tax round starts with
 * begin('tds') and checks that it is still current before storing an answer, so a slow answer for
 * an older amount is dropped.
 */
import { type AsyncValue, failed, loaded, loading } from '../../container/async.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { debounce } from '../../services/time/debounce.ts';
import { NO_MONEY, type Paise, toRupees } from '../../value/paise.ts';
import { type StateOf, state } from '../../value/states.ts';
import { copy } from '../../value/value.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { typedAmount } from './rules.ts';
import { WithdrawalRequest, withdrawalSendingProvider } from './withdrawal.ts';
import { getTodaysWithdrawalCountProvider } from './withdrawalFigures.ts';

const NO_TAX: AsyncValue<Paise> = loaded(NO_MONEY);

type WithdrawalState = StateOf<typeof WithdrawalState>;
/** What is typed into the form, and what belongs to it. */
const WithdrawalState = state(
  'WithdrawalState',
  {
    upi: '',
    upiName: '',
    withdrawalAmount: '',
    /** Of the typed amount only. */
    tds: NO_TAX,
    todaysWithdrawalCount: loading<number>(),
  },
  ['upi', 'upiName'],
);

class WithdrawalNotifier extends Notifier<WithdrawalState> {
  /** Filled in with the last account; with all of a withdrawal that is on its way or was refused. */
  build(): WithdrawalState {
    const sending = this.ref.read(withdrawalSendingProvider);
    const { id, name } = this.ref.read(walletRepositoryProvider).readUPI();
    // Idle and booked flows carry no request, so the form then starts from the empty default.
    const { amount, upi, upiName } = 'request' in sending ? sending.request : WithdrawalRequest();
    this.ref.listen(getTodaysWithdrawalCountProvider, (todaysWithdrawalCount) =>
      this.#change({ todaysWithdrawalCount }),
    );
    this.ref.listen(
      remoteConfigServiceProvider,
      () => this.updateTds(),
      (config) => config.getBool('tds_in_withdrawal'),
    );
    // Put off until after the build, because updateTds reads this.state, which is there only once
    // build has returned.
    if (amount > NO_MONEY) this.ref.afterBuild(() => this.updateTds());
    // A withdrawal resumed from the phone's journal has no UPI id or name, so the stored account
    // fills them in. An amount of 50000 paise appears as "500", zero as an empty field.
    return WithdrawalState({
      upi: upi || id,
      upiName: upiName || name,
      withdrawalAmount: amount > NO_MONEY ? String(toRupees(amount)) : '',
      todaysWithdrawalCount: this.ref.read(getTodaysWithdrawalCountProvider),
    });
  }

  typeUpi(upi: string): void {
    this.#type({ upi });
  }

  typeUpiName(upiName: string): void {
    this.#type({ upiName });
  }

  typeAmount(withdrawalAmount: string): void {
    // Begun at once and not after the delay, so a tax answer still under way for the previous text
    // cannot replace the loading state.
    const isCurrent = this.begin('tds');
    this.#type({ withdrawalAmount, tds: loading() });
    debounce('withdrawal tax', 300, () => isCurrent() && this.updateTds());
  }

  /** Asks for the tax of the amount as it is typed now. */
  async updateTds(): Promise<void> {
    const isCurrent = this.begin('tds');
    const amount = typedAmount(this.state.withdrawalAmount);
    const hasTax = this.ref.read(remoteConfigServiceProvider).getBool('tds_in_withdrawal');
    if (!hasTax || amount === NO_MONEY) return this.#change({ tds: NO_TAX });
    this.#change({ tds: loading() });
    try {
      const tds = await this.ref.read(walletRepositoryProvider).getTdsForAmount(amount);
      if (isCurrent()) this.#change({ tds: loaded(tds) });
    } catch (error) {
      if (isCurrent()) this.#change({ tds: failed(error) });
    }
  }

  /** An edit dismisses the last refusal. */
  #type(typed: Partial<WithdrawalState>): void {
    // A withdrawal on its way is left alone by this, and doubt about a lost one is kept for the
    // next send.
    this.ref.notifier(withdrawalSendingProvider).seen();
    this.#change(typed);
  }

  #change(changes: Partial<WithdrawalState>): void {
    this.state = copy(this.state, changes);
  }
}

/** The summary with the Confirm key is shown only then. */
export const isAccountTyped = ({ upi, upiName }: WithdrawalState): boolean => !!(upi && upiName);

export const withdrawalNotifierProvider = notifierProvider('withdrawalNotifierProvider', WithdrawalNotifier);
