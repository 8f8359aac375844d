import { apiProvider } from '../../api/client.ts';
import { InfiniteScrollDataNotifier, type PageArgs } from '../../api/pagedList.ts';
import { notifierFamily, notifierProvider } from '../../container/providers.ts';
import type { RMGDepositTransaction, RMGTransaction } from '../../models/wallet.ts';
import { rmgDepositTransactions, rmgWalletTransactions } from '../operations.ts';

class WalletTransactions extends InfiniteScrollDataNotifier<
  RMGTransaction,
  { readonly earningsOnly: boolean }
> {
  readonly pageSize = 15;
  protected readonly fetchPage = (page: PageArgs) =>
    this.ref
      .read(apiProvider)
      .send(rmgWalletTransactions, { page, ...(this.key.earningsOnly && { walletTypes: ['earnings'] }) });
}

class DepositTransactions extends InfiniteScrollDataNotifier<RMGDepositTransaction> {
  readonly pageSize = 10;
  protected readonly fetchPage = (page: PageArgs) =>
    this.ref.read(apiProvider).send(rmgDepositTransactions, { page });
}

/** Every rupee that came or went, newest first. */
export const rmgWalletTransactionsProvider = notifierFamily(
  'rmgWalletTransactionsProvider',
  WalletTransactions,
);

/** The deposits with what became of them, newest first. */
export const rmgDepositTransactionsProvider = notifierProvider(
  'rmgDepositTransactionsProvider',
  DepositTransactions,
);
