import type { Balances, Booking } from './ledger.ts';
import { toRupees } from './money.ts';

/** In the order in which an entry fee is taken from them. Earnings pay no fees. */
const payingWallets = ['bonus', 'deposit_bonus', 'deposit', 'winnings'] as const;

export interface FeeSplit {
  readonly fee: number;
  /** Paise from each wallet. */
  readonly parts: Readonly<Record<(typeof payingWallets)[number], number>>;
  readonly missing: number;
  /** What the bonus might have paid and could not. */
  readonly unusedBonus: number;
}

/** How a player pays a fee. The contest shows this split, and joining books the same. */
export function splitEntryFee(fee: number, bonusShare: number, balances: Balances): FeeSplit {
  const mostBonus = Math.round(fee * bonusShare);
  const parts = { bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 };
  let missing = fee;
  for (const wallet of payingWallets) {
    const most = wallet === 'bonus' ? mostBonus : missing;
    parts[wallet] = Math.max(0, Math.min(most, missing, balances[wallet]));
    missing -= parts[wallet];
  }
  return { fee, parts, missing, unusedBonus: mostBonus - parts.bonus };
}

export const bookingsOf = ({ parts }: FeeSplit, type: string): Booking[] =>
  payingWallets.map((wallet) => ({ wallet, type, paise: -parts[wallet] }));

/** As the app reads it. What is missing is a negative number. */
export const feeBreakUp = ({ fee, parts, missing, unusedBonus }: FeeSplit) => ({
  bonus: toRupees(parts.bonus),
  depositBonus: toRupees(parts.deposit_bonus),
  deposit: toRupees(parts.deposit),
  winnings: toRupees(parts.winnings),
  bonusPercentage: fee ? parts.bonus / fee : 0,
  depositRequired: missing ? -toRupees(missing) : 0,
  deltaFromMaxBonusUsage: toRupees(unusedBonus),
});
