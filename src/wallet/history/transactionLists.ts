import { apiProvider } from '../../api/client.ts';
import { InfiniteScrollDataNotifier, type InfiniteScrollDataState, PageArgs } from '../../api/pagedList.ts';
import { notifierFamily, notifierProvider } from '../../container/providers.ts';
import type { RMGDepositTransaction, RMGTransaction } from '../../models/wallet.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { copy } from '../../value/value.ts';
import { moneyEpochProvider, secondLookProvider } from '../balance/moneyEpoch.ts';
import { rmgDepositTransactions, rmgWalletTransactions } from '../operations.ts';

/** Keeps up with the money while it is looked at. */
abstract class MoneyList<T extends { readonly id: string }, Key = void> extends InfiniteScrollDataNotifier<
  T,
  Key
> {
  override build(): InfiniteScrollDataState<T> {
    for (const look of [moneyEpochProvider, secondLookProvider]) this.ref.listen(look, this.#catchUp);
    this.ref.onDispose(onCatchUp(this.ref, this.#catchUp));
    return super.build();
  }

  /** The player keeps their place in the list. What cannot be read stays as it was. */
  #catchUp = async (): Promise<void> => {
    const isNewest = this.begin('catch up');
    const page = await this.fetchPage(PageArgs({ first: this.pageSize })).catch((error) =>
      reportFailure(this.ref, 'catching up with the history', error),
    );
    if (!page || !isNewest()) return;
    const newest = new Map(page.edges.map(({ node }) => [node.id, node]));
    const older = this.state.data.filter(({ id }) => !newest.has(id));
    // Without a line in common there may be others between them.
    if (older.length === this.state.data.length) await this.reloadFirstPage();
    else this.state = copy(this.state, { data: [...newest.values(), ...older] });
  };
}

class WalletTransactions extends MoneyList<RMGTransaction, { readonly earningsOnly: boolean }> {
  readonly pageSize = 15;
  protected readonly fetchPage = (page: PageArgs) =>
    this.ref
      .read(apiProvider)
      .send(rmgWalletTransactions, { page, ...(this.key.earningsOnly && { walletTypes: ['earnings'] }) });
}

class DepositTransactions extends MoneyList<RMGDepositTransaction> {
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
