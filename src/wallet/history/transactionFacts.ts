import { MIMO, type MIMOState, type RMGTransaction } from '../../models/wallet.ts';
import { toPaise, toRupees } from '../../value/paise.ts';

export const isTax = ({ type }: RMGTransaction): boolean => type === 'tdsDeducted' || type === 'tdsRefunded';

export interface TransactionFacts {
  /** Gives the card its title. */
  readonly lead: RMGTransaction;
  /** Gives the card its time, status and id. */
  readonly main: RMGTransaction;
  /** By wallet. */
  readonly members: readonly RMGTransaction[];
  readonly rupees: number;
  readonly isBonus: boolean;
}

const byWallet = (a: RMGTransaction, b: RMGTransaction) =>
  a.walletType < b.walletType ? -1 : a.walletType > b.walletType ? 1 : 0;

/** What a card says of the lines that belong together. */
export function transactionFacts(group: readonly RMGTransaction[]): TransactionFacts {
  const members = group.toSorted(byWallet);
  const lead = members.find((member) => !isTax(member)) ?? members[0]!;
  const rupees = toRupees(members.reduce((sum, member) => sum + toPaise(member.rmgRupees), 0));
  return {
    lead,
    main: members.find(({ type }) => type === 'withdrawalPlaced') ?? lead,
    members,
    rupees,
    isBonus: rupees > 0 && members.some(({ walletType }) => walletType === 'bonus'),
  };
}

/** The withdrawal as the status sheet takes it. */
export const asPayout = ({ id, createdAt, rmgRupees }: RMGTransaction, status: MIMOState): MIMO =>
  MIMO({ id, createdAt, rmgRupees: Math.abs(rmgRupees), status, type: 'withdrawal' });
