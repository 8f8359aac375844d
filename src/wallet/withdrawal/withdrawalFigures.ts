import { sessionEpochProvider } from '../../api/sessionEpoch.ts';
import { futureProvider } from '../../container/providers.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';

/** How often the player has withdrawn today. */
export const getTodaysWithdrawalCountProvider = futureProvider(
  'getTodaysWithdrawalCountProvider',
  (ref) => ref.read(walletRepositoryProvider).getTodaysWithdrawalCount(),
  { resetWith: sessionEpochProvider },
);

/** What may be withdrawn, by how the platform rates a player. */
export const getWithdrawalLimitsProvider = futureProvider(
  'getWithdrawalLimitsProvider',
  (ref) => ref.read(walletRepositoryProvider).getWithdrawalLimits(),
  { resetWith: sessionEpochProvider },
);

/** The tax that the platform has paid in the player's place, in rupees. */
export const totalTDSWaivedProvider = futureProvider(
  'totalTDSWaivedProvider',
  (ref) => ref.read(walletRepositoryProvider).getTotalTDSWaived(),
  { resetWith: sessionEpochProvider },
);
