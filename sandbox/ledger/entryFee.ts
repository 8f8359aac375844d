import type { Balances, Booking } from './ledger.ts';
import { toRupees } from './money.ts';

/** The wallets that pay entry fees, in the order in which they are used. Earnings cannot pay fees. */
const payingWallets = ['bonus', 'deposit_bonus', 'deposit', 'winnings'] as const;

export interface FeeSplit {
  readonly fee: number;
  /** Paise from each wallet. */
  readonly parts: Readonly<Record<(typeof payingWallets)[number], number>>;
  readonly missing: number;
  /** How much more the bonus wallet could have paid if it held more. */
  readonly unusedBonus: number;
}

/** Divides a fee among a player's wallets. Contests show this split, and joins book it. */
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

/** The split as the API answers it, in rupees. A missing amount is negative there. */
export const feeBreakUp = ({ fee, parts, missing, unusedBonus }: FeeSplit) => ({
  bonus: toRupees(parts.bonus),
  depositBonus: toRupees(parts.deposit_bonus),
  deposit: toRupees(parts.deposit),
  winnings: toRupees(parts.winnings),
  bonusPercentage: fee ? parts.bonus / fee : 0,
  depositRequired: missing ? -toRupees(missing) : 0,
  deltaFromMaxBonusUsage: toRupees(unusedBonus),
});
