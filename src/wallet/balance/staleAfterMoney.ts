import type { Ref } from '../../container/container.ts';
import { contestsAreStaleProvider } from '../../contests/data/contestsAreStale.ts';
import { refreshHomeContests } from '../../contests/data/refreshHomeContests.ts';
import { getTodaysWithdrawalCountProvider, totalTDSWaivedProvider } from '../withdrawal/withdrawalFigures.ts';
import { getLastThreeTransactionProvider } from './recentMimos.ts';
import { walletStateNotifierProvider } from './walletState.ts';

/**
 * Reads anew all that is out of date once money has moved: after a deposit, a withdrawal, a join, a leave and a
 * refund. What is shown stays until the answers are there.
 */
export async function staleAfterMoney(ref: Pick<Ref, 'read' | 'notifier' | 'invalidate'>): Promise<void> {
  ref.invalidate(getLastThreeTransactionProvider);
  ref.invalidate(getTodaysWithdrawalCountProvider);
  ref.invalidate(totalTDSWaivedProvider);
  ref.notifier(contestsAreStaleProvider).state += 1;
  await Promise.all([ref.notifier(walletStateNotifierProvider).refresh(), refreshHomeContests(ref)]);
}
