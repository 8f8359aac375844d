import { futureProvider } from '../../container/providers.ts';
import { walletRepositoryProvider } from './walletRepository.ts';

/** Whether money can be added now, and what the player reads when it can't. */
export const depositFeaturesProvider = futureProvider('depositFeaturesProvider', (ref) =>
  ref.read(walletRepositoryProvider).getDepositFeatures(),
);

/** The same for taking money out. */
export const withdrawalFeaturesProvider = futureProvider('withdrawalFeaturesProvider', (ref) =>
  ref.read(walletRepositoryProvider).getWithdrawalFeatures(),
);
