import { futureFamily } from '../../container/providers.ts';
import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import type { WalletType } from './withdrawal.ts';

interface FailedPayout {
  /** The balance that it was taken from. */
  readonly wallet: WalletType;
  /** What has come back to it, with the tax. */
  readonly returned: Paise;
}

/** Only the payout's lines in the history tell. */
export const failedPayoutProvider = futureFamily<{ readonly id: string }, FailedPayout>(
  'failedPayoutProvider',
  async (ref, { id }) => {
    const newest = await ref.read(walletRepositoryProvider).getNewestTransactions();
    const lines = newest.filter(({ data }) => data.withdrawalID === id);
    return {
      wallet: lines.some(({ walletType }) => walletType === 'earnings') ? 'earnings' : 'winnings',
      returned: add(...lines.map(({ rmgRupees }) => rmgRupees).filter((amount) => amount > NO_MONEY)),
    };
  },
);
