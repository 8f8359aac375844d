import { apiProvider } from '../../api/client.ts';
import { PageArgs, type PaginatedResponse } from '../../api/pagedList.ts';
import { futureFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { RMGTransaction } from '../../models/wallet.ts';
import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { rmgWalletTransactions } from '../operations.ts';
import type { WalletType } from './withdrawal.ts';

interface Payout {
  readonly id: string;
  /** In epoch milliseconds. None of its lines is older. */
  readonly since: number;
}

interface FailedPayout {
  /** The balance that it was taken from. */
  readonly wallet: WalletType;
  /** What has come back to it, with the tax. */
  readonly returned: Paise;
}

const PAGE_SIZE = 50;
const WALLETS: readonly WalletType[] = ['earnings', 'winnings'];

/** Only the payout's lines in the history tell. Fails while there are none. */
export const failedPayoutProvider = futureFamily<Payout, FailedPayout>(
  'failedPayoutProvider',
  async (ref, payout) => {
    for (const wallet of WALLETS) {
      const amounts = (await linesOf(ref, payout, wallet)).map(({ rmgRupees }) => rmgRupees);
      if (amounts.length > 0) return { wallet, returned: add(...amounts.filter((one) => one > NO_MONEY)) };
    }
    throw new Error('The history has no line of this payout');
  },
);

async function linesOf(
  ref: Reader,
  { id, since }: Payout,
  wallet: WalletType,
): Promise<readonly RMGTransaction[]> {
  // When lines come in between two requests, a page repeats the end of the former one.
  const lines = new Map<string, RMGTransaction>();
  let after: string | null | undefined = null;
  while (after !== undefined) {
    const page = PageArgs({ first: PAGE_SIZE, after });
    const { edges, pageInfo }: PaginatedResponse<RMGTransaction> = await ref
      .read(apiProvider)
      .send(rmgWalletTransactions, { page, walletTypes: [wallet] });
    for (const { node } of edges) if (node.data.withdrawalID === id) lines.set(node.id, node);
    const last = edges.at(-1);
    const goesOn = pageInfo.hasNextPage && last && last.node.createdAt.epochMilliseconds >= since;
    after = goesOn ? last.cursor : undefined;
  }
  return [...lines.values()];
}
