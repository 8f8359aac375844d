import { futureFamily } from '../../container/providers.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import type { WalletType } from './withdrawal.ts';

/** The balance that a payout was taken from. Only its lines in the history tell. */
export const payoutWalletProvider = futureFamily<{ readonly id: string }, WalletType>(
  'payoutWalletProvider',
  async (ref, { id }) => {
    const lines = await ref.read(walletRepositoryProvider).getNewestTransactions();
    const isEarned = lines.some(
      ({ data, walletType }) => data.withdrawalID === id && walletType === 'earnings',
    );
    return isEarned ? 'earnings' : 'winnings';
  },
);
