import type { WithdrawalLimits } from '../../models/wallet.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { fromRupees, NO_MONEY, type Paise } from '../../value/paise.ts';

/** What the amount field keeps of what was typed or pasted: "12.345" → "12.34", "1,000" → "1000", ".75" → "". */
export const formatWithdrawalAmount = (typed: string): string =>
  /^\d+\.?\d{0,2}/.exec(typed.replace(/[^\d.]/g, ''))?.[0] ?? '';

/** Nothing for an empty field. */
export const typedAmount = (text: string): Paise => fromRupees(Number(text) || 0);

const UPI_ID = /^[\w.-]{2,256}@[a-z]{2,64}(?:[a-z\d.-]*[a-z\d])?$/i;

/** The one word of a text that is a UPI id as a whole: "pay ab@abc please" → "ab@abc". */
export function upiIdIn(text: string): string | undefined {
  const ids = text.split(/\s+/).filter((word) => UPI_ID.test(word));
  return ids.length === 1 ? ids[0] : undefined;
}

/** A name as the bank may know it, or nothing while it is too short. */
export function upiNameIn(text: string): string | undefined {
  const name = text.trim();
  return name.length >= 4 ? name : undefined;
}

export interface WithdrawalFacts {
  /** False for players with strikes. */
  readonly isAllowed: boolean;
  readonly upi: string | undefined;
  readonly upiName: string | undefined;
  readonly amount: Paise;
  readonly balance: Paise;
  readonly limits: WithdrawalLimits;
  readonly withdrawalsToday: number;
}

export interface Reason {
  readonly text: TextKey;
  /** The sentence names it. */
  readonly amount?: Paise;
}

/** The first reason why this withdrawal cannot be sent. */
export function reasonAgainst(facts: WithdrawalFacts): Reason | undefined {
  const { amount, balance, limits } = facts;
  const { minAmountPerWithdrawal: least, maxAmountPerWithdrawal: most } = limits;
  const reasons: readonly (readonly [applies: boolean, reason: Reason])[] = [
    [!facts.isAllowed, { text: 'walletScreen.withdrawBarred' }],
    [!facts.upi, { text: 'walletScreen.correctUpi' }],
    [!facts.upiName, { text: 'walletScreen.nameChar' }],
    [!(amount > NO_MONEY), { text: 'walletScreen.entAmt' }],
    [amount > balance, { text: 'walletScreen.withdrawBalance', amount: balance }],
    [amount < least, { text: 'walletScreen.withdrawMin', amount: least }],
    [amount > most, { text: 'walletScreen.withdrawMax', amount: most }],
    [facts.withdrawalsToday >= limits.maxWithdrawalCountPerDay, { text: 'walletScreen.upiLimit' }],
  ];
  return reasons.find(([applies]) => applies)?.[1];
}
