import type { RMGTransaction, RMGTransactionType } from '../../models/wallet.ts';

const OF_A_CONTEST: ReadonlySet<RMGTransactionType> = new Set([
  'joinCashBattle',
  'leftCashBattle',
  'cashBattleCancelled',
  'cashBattleCancelledReward',
  'shopOrderFulfilled',
  'contestRequestFailed',
]);
const OF_A_WITHDRAWAL: ReadonlySet<RMGTransactionType> = new Set([
  'refund',
  'withdrawalPlaced',
  'tdsDeducted',
  'tdsRefunded',
]);
const OF_A_DEPOSIT: ReadonlySet<RMGTransactionType> = new Set([
  'inaiPayIn',
  'justPayDeposit',
  'depositGstAsDepositBonus',
  'depositDeal',
]);

/** The same for all that belongs on one card; undefined for what stands alone. */
function groupOf({ type, data, createdAt }: RMGTransaction): string | undefined {
  const { cashBattleID = null, contestRequestID = null, withdrawalID = null } = data;
  if (OF_A_WITHDRAWAL.has(type)) return withdrawalID === null ? undefined : `withdrawal ${withdrawalID}`;
  // Lines without an id were booked together.
  if (OF_A_DEPOSIT.has(type)) return `deposit ${data.depositID ?? createdAt}`;
  if (!OF_A_CONTEST.has(type) || (cashBattleID === null && contestRequestID === null)) return undefined;
  return JSON.stringify([type, cashBattleID, contestRequestID]);
}

/**
 * The cards of the history, in the order of their newest line. It takes everything that is loaded: the lines of
 * one payment may come with different pages.
 */
export function groupTransactions(loaded: readonly RMGTransaction[]): readonly (readonly RMGTransaction[])[] {
  const groups = new Map<string, RMGTransaction[]>();
  // When lines come in between two requests, a page repeats the end of the former one.
  const unique = new Map(loaded.map((transaction) => [transaction.id, transaction]));
  for (const transaction of unique.values()) {
    const name = groupOf(transaction) ?? transaction.id;
    const group = groups.get(name);
    if (group) group.push(transaction);
    else groups.set(name, [transaction]);
  }
  return [...groups.values()];
}
