import { futureProvider } from '../../container/providers.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { moneyEpochProvider } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';

/** How often the player has withdrawn today, by the days of the server. */
export const getTodaysWithdrawalCountProvider = futureProvider(
  'getTodaysWithdrawalCountProvider',
  (ref) => {
    ref.watch(indianDayProvider);
    return ref.read(walletRepositoryProvider).getTodaysWithdrawalCount();
  },
  { staleWith: moneyEpochProvider },
);

/** What may be withdrawn, by how the platform rates a player. */
export const getWithdrawalLimitsProvider = futureProvider('getWithdrawalLimitsProvider', (ref) =>
  ref.read(walletRepositoryProvider).getWithdrawalLimits(),
);

/** The tax that the platform has paid in the player's place, in rupees. */
export const totalTDSWaivedProvider = futureProvider(
  'totalTDSWaivedProvider',
  (ref) => ref.read(walletRepositoryProvider).getTotalTDSWaived(),
  { staleWith: moneyEpochProvider },
);
