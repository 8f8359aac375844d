import { MIMO, type MIMOState, type RMGTransaction } from '../../models/wallet.ts';
import { add, NO_MONEY, type Paise, withoutSign } from '../../value/paise.ts';

export const isTax = ({ type }: RMGTransaction): boolean => type === 'tdsDeducted' || type === 'tdsRefunded';

/** What a player gets on top of a deposit. It is no part of the sum that they have added. */
export const isExtra = ({ type }: RMGTransaction): boolean => type === 'depositDeal';

export interface TransactionFacts {
  /** Gives the card its title. */
  readonly lead: RMGTransaction;
  /** Gives the card its time, status and id. */
  readonly main: RMGTransaction;
  /** By wallet, and then what came on top. */
  readonly members: readonly RMGTransaction[];
  readonly total: Paise;
  readonly isBonus: boolean;
}

const byWallet = (a: RMGTransaction, b: RMGTransaction) =>
  a.walletType < b.walletType ? -1 : a.walletType > b.walletType ? 1 : 0;

/** What a card says of the lines that belong together. */
export function transactionFacts(group: readonly RMGTransaction[]): TransactionFacts {
  const sorted = group.toSorted(byWallet);
  const extras = sorted.filter(isExtra);
  const own = sorted.filter((member) => !isExtra(member));
  const members = [...own, ...extras];
  const lead = members.find((member) => !isTax(member)) ?? members[0]!;
  const total = add(...(own.length > 0 ? own : extras).map(({ rmgRupees }) => rmgRupees));
  return {
    lead,
    main: members.find(({ type }) => type === 'withdrawalPlaced') ?? lead,
    members,
    total,
    isBonus: total > NO_MONEY && members.some(({ walletType }) => walletType === 'bonus'),
  };
}

/** The withdrawal as the status sheet takes it. */
export const asPayout = ({ id, data, createdAt, rmgRupees }: RMGTransaction, status: MIMOState): MIMO =>
  MIMO({
    id: String(data.withdrawalID ?? id),
    createdAt,
    rmgRupees: withoutSign(rmgRupees),
    status,
    type: 'withdrawal',
  });
