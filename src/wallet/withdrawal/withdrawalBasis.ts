import type { AsyncValue } from '../../container/async.ts';
import { type Provider, provider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import type { RMGWalletData, WithdrawalLimits } from '../../models/wallet.ts';
import { playerStandingProvider } from '../../user/currentUser.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import type { Known } from './withdrawal.ts';
import {
  getTodaysWithdrawalCountProvider,
  getWithdrawalLimitsProvider,
  ownLimitsProvider,
} from './withdrawalFigures.ts';

/** What a withdrawal is checked against. */
export interface WithdrawalBasis {
  readonly balances: RMGWalletData;
  readonly limits: WithdrawalLimits;
  readonly known: Known;
  /** Whether `known` is up to date. If it is not, an earlier withdrawal could be taken for the next one. */
  readonly status: AsyncValue<Known>['status'];
  readonly isAllowed: boolean;
}

const sources: readonly Provider<AsyncValue<unknown>>[] = [
  walletStateNotifierProvider,
  getWithdrawalLimitsProvider,
  getTodaysWithdrawalCountProvider,
  getLastThreeTransactionProvider,
];

const statusOfAll = (values: readonly AsyncValue<unknown>[]): AsyncValue<unknown>['status'] =>
  (['error', 'loading'] as const).find((bad) => values.some(({ status }) => status === bad)) ?? 'data';

/** All of it is asked for side by side. "error": some of it could not be had. */
export const withdrawalBasisProvider = provider<WithdrawalBasis | 'loading' | 'error'>(
  'withdrawalBasisProvider',
  (ref) => {
    const { strikeTier } = ref.watch(playerStandingProvider);
    const wallet = ref.watch(walletStateNotifierProvider);
    const allLimits = ref.watch(getWithdrawalLimitsProvider);
    const limits = ref.watch(ownLimitsProvider);
    const count = ref.watch(getTodaysWithdrawalCountProvider);
    const recent = ref.watch(getLastThreeTransactionProvider);
    if (wallet.data && limits && count.data !== undefined && recent.data) {
      return {
        balances: wallet.data.walletData,
        limits,
        known: { withdrawalsToday: count.data, recent: recent.data },
        status: statusOfAll([count, recent]),
        isAllowed: strikeTier.isWithdrawalAllowed,
      };
    }
    return statusOfAll([wallet, allLimits, count, recent]) === 'error' ? 'error' : 'loading';
  },
);

/** Asks again for what could not be had. */
export function askBasisAgain(ref: Writer): void {
  for (const question of sources) if (ref.read(question).status === 'error') ref.invalidate(question);
}
