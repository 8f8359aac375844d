import { futureProvider } from '../../container/providers.ts';
import { followsMoney } from './moneyEpoch.ts';
import { walletRepositoryProvider } from './walletRepository.ts';

/** The last deposits and withdrawals, newest first. */
export const getLastThreeTransactionProvider = futureProvider(
  'getLastThreeTransactionProvider',
  (ref) => ref.read(walletRepositoryProvider).getRecentMIMOs(),
  followsMoney,
);
