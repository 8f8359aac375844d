import { futureProvider, provider } from '../../container/providers.ts';
import type { PrimeStatus } from '../../models/user.ts';
import type { WithdrawalLimitForPrime, WithdrawalLimits } from '../../models/wallet.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { playerStandingProvider } from '../../user/currentUser.ts';
import { followsMoney } from '../balance/moneyEpoch.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';

/** How often the player has withdrawn today, by the days of the server. */
export const getTodaysWithdrawalCountProvider = futureProvider(
  'getTodaysWithdrawalCountProvider',
  (ref) => {
    ref.watch(indianDayProvider);
    return ref.read(walletRepositoryProvider).getTodaysWithdrawalCount();
  },
  followsMoney,
);

/** What may be withdrawn, by how the platform rates a player. */
export const getWithdrawalLimitsProvider = futureProvider('getWithdrawalLimitsProvider', (ref) =>
  ref.read(walletRepositoryProvider).getWithdrawalLimits(),
);

const LIMITS: Readonly<Record<PrimeStatus, keyof WithdrawalLimitForPrime>> = {
  prime: 'primeWithdrawalLimits',
  dirty: 'dirtyWithdrawalLimits',
  nonPrime: 'nonPrimeWithdrawalLimits',
};

/** What this player may withdraw. Undefined until it is known. */
export const ownLimitsProvider = provider<WithdrawalLimits | undefined>('ownLimitsProvider', (ref) => {
  const { status } = ref.watch(playerStandingProvider).primeStatusInfo;
  return ref.watch(getWithdrawalLimitsProvider).data?.[LIMITS[status]];
});

/** The tax that the platform has paid in the player's place, in rupees. */
export const totalTDSWaivedProvider = futureProvider(
  'totalTDSWaivedProvider',
  (ref) => ref.read(walletRepositoryProvider).getTotalTDSWaived(),
  followsMoney,
);
