import { apiProvider } from '../../api/client.ts';
import { PageArgs } from '../../api/pagedList.ts';
import { provider } from '../../container/providers.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import type { Paise } from '../../value/paise.ts';
import {
  depositFeatures,
  GetCashBundles,
  GetRMGWallet,
  getTDSForAmount,
  getWithdrawalLimits,
  recentMIMOs,
  rmgWalletTransactions,
  totalTDSWaived,
  withdrawalFeatures,
  withdrawalLimits,
} from '../operations.ts';

const NEWEST = { page: PageArgs({ first: 15 }) };

const UPI_ID = 'cash_order_upi_id';
const UPI_NAME = 'cash_order_upi_name';

/** What the screens read of money. Failures reach the caller. */
export const walletRepositoryProvider = provider(
  'walletRepositoryProvider',
  (ref) => {
    const api = ref.read(apiProvider);
    const preferences = ref.read(preferencesServiceProvider);
    const tries = (attempts: number | undefined) => (attempts ? { attempts } : {});
    return {
      getWallet: (attempts?: number) => api.send(GetRMGWallet, {}, tries(attempts)),
      getCashBundles: () => api.send(GetCashBundles, {}),
      getRecentMIMOs: async (attempts?: number) =>
        (await api.send(recentMIMOs, {}, tries(attempts))).recentMIMOs,
      getNewestTransactions: async (attempts?: number) =>
        (await api.send(rmgWalletTransactions, NEWEST, tries(attempts))).edges.map(({ node }) => node),
      getTodaysWithdrawalCount: (attempts?: number) => api.send(getWithdrawalLimits, {}, tries(attempts)),
      getWithdrawalLimits: () => api.send(withdrawalLimits, {}),
      getTdsForAmount: (amount: Paise) => api.send(getTDSForAmount, { amount }),
      getTotalTDSWaived: () => api.send(totalTDSWaived, {}),
      getDepositFeatures: () => api.send(depositFeatures, {}),
      getWithdrawalFeatures: () => api.send(withdrawalFeatures, {}),

      /** Where the player's last withdrawal went. */
      readUPI: () => ({
        id: preferences.getString(UPI_ID) ?? '',
        name: preferences.getString(UPI_NAME) ?? '',
      }),
      async storeUPI({ id, name }: { readonly id: string; readonly name: string }): Promise<void> {
        await Promise.all([preferences.set(UPI_ID, id), preferences.set(UPI_NAME, name)]);
      },
    };
  },
  { keepAlive: true },
);
