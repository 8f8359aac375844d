import { failed, loaded } from '../../container/async.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierProvider, stateProvider } from '../../container/providers.ts';
import type { RMGWallet } from '../../models/wallet.ts';
import { runLater } from '../../services/phone/tryAgain.ts';
import { followsMoney, LOOK_AGAIN_AFTER_MS } from './moneyEpoch.ts';
import { walletRepositoryProvider } from './walletRepository.ts';

/** The player's balances, for everybody who shows them. */
class WalletStateNotifier extends AsyncNotifier<RMGWallet> {
  build(): Promise<RMGWallet> {
    return this.#read();
  }

  /** Never fails: the last figures stay beside the error. */
  refresh(): Promise<void> {
    return this.load(() => this.#read());
  }

  /** For money that has come in. The server may answer the first time from a copy that lacks it. */
  refreshTwice(): void {
    this.refresh();
    this.ref.onDispose(runLater(this.ref, LOOK_AGAIN_AFTER_MS, () => this.refresh()));
  }

  /**
   * Reads the wallet while money is on its way, and tells nobody as long as the total is the same. A failure
   * reaches the caller.
   */
  async updateTotalRupees(): Promise<RMGWallet> {
    const isCurrent = this.begin();
    try {
      const wallet = await this.ref.read(walletRepositoryProvider).getWallet(1);
      const held = this.state;
      const isNews = held.status !== 'data' || held.data.rmgRupees !== wallet.rmgRupees;
      if (isCurrent() && isNews) this.state = loaded(wallet);
      return wallet;
    } catch (error) {
      // This read has replaced a load, which will not set the state any more.
      if (isCurrent() && this.state.status === 'loading') this.state = failed(error, this.state);
      throw error;
    }
  }

  #read(): Promise<RMGWallet> {
    return this.ref.read(walletRepositoryProvider).getWallet();
  }
}

export const walletStateNotifierProvider = asyncNotifierProvider(
  'walletStateNotifierProvider',
  WalletStateNotifier,
  { keepAlive: true, ...followsMoney },
);

/** The server keeps a PAN only once it has checked it. A successful check sets this before the wallet is read. */
export const isKycVerifiedProvider = stateProvider(
  'isKycVerifiedProvider',
  (ref) => ref.watch(walletStateNotifierProvider, ({ data }) => !!data?.panNumber),
  { keepAlive: true },
);
