import type { CashBattleEntryInfo, EntryFeeBreakUp } from '../models/contestConfig.ts';
import type { TextKey } from '../services/language/localization.ts';
import { formatNumber } from '../ui/text/formatNumber.ts';
import { add, fromRupees, larger, NO_MONEY, type Paise, subtract } from '../value/paise.ts';

/** What an entry costs the player, and which of their money pays for it. */
export interface EntryFee extends Pick<EntryFeeBreakUp, 'bonus' | 'deposit' | 'depositBonus' | 'winnings'> {
  /** Without any discount. */
  readonly full: Paise;
  /** What is taken in all, from bonus and cash: the full fee, or the lower one that everybody gets. */
  readonly taken: Paise;
  /** After the discount that everybody gets, or after the player's bonus. */
  readonly price: Paise;
  /** How much that takes off. */
  readonly percentOff: number;
  readonly hasDiscount: boolean;
  /** How much of the fee bonus may pay. */
  readonly bonusPercent: number;
  /** What the player has added, or got for adding it. */
  readonly ownMoney: Paise;
  /** What has to be added before the wallet can pay. */
  readonly missing: Paise;
  /** The price with all the bonus that counts here. Undefined when that saves hardly anything. */
  readonly lowest: Paise | undefined;
}

/** Less is not worth a hint in the drawer. */
const LEAST_EXTRA_BONUS = fromRupees(0.5);

/** 0.815 → 81.5 */
const percent = (share: number): number => Math.round(share * 10_000) / 100;

export function entryFee(full: Paise, { discount, feeBreakUp }: CashBattleEntryInfo): EntryFee {
  const { bonus, deposit, depositBonus, winnings, bonusPercentage, depositRequired } = feeBreakUp;
  const moreBonus = feeBreakUp.deltaFromMaxBonusUsage;
  const taken = discount?.entryFee ?? full;
  return {
    bonus,
    deposit,
    depositBonus,
    winnings,
    full,
    taken,
    price: discount ? taken : subtract(full, bonus),
    percentOff: percent(discount?.percentage ?? bonusPercentage),
    hasDiscount: discount !== null,
    bonusPercent: percent(bonusPercentage),
    ownMoney: add(deposit, depositBonus),
    missing: larger(subtract(NO_MONEY, depositRequired), NO_MONEY),
    lowest: moreBonus >= LEAST_EXTRA_BONUS ? subtract(taken, add(bonus, moreBonus)) : undefined,
  };
}

/** A fee that bonus pays in full is not free. */
export const isFree = ({ taken }: EntryFee): boolean => taken === NO_MONEY;

/** Whether the fee's button mentions the bonus. */
export const isBonusNotable = ({ bonusPercent }: EntryFee): boolean => bonusPercent >= 30;

/** In percent, for the plate at the corner of the fee's button. Undefined when it is not worth one. */
export const buttonDiscount = (fee: EntryFee): number | undefined =>
  fee.hasDiscount || isBonusNotable(fee) ? Math.round(fee.percentOff) : undefined;

/** In percent, for the ribbon of the drawer. Undefined when it is not worth one, or the price is the full fee. */
export const ribbonDiscount = ({ percentOff, price, full }: EntryFee): number | undefined =>
  percentOff < 10 || price === full ? undefined : percentOff;

/** Then the drawer shows the reduced fee first, and not how much cash is missing. */
export const isMostlyBonus = ({ bonusPercent }: EntryFee): boolean => bonusPercent >= 90;

/** How much of the fee bonus pays, for a text with the coin in it. Undefined when it pays nothing. */
export function bonusUsed({ bonusPercent }: EntryFee): readonly [key: TextKey, percent: string] | undefined {
  if (bonusPercent <= 0) return undefined;
  const isFirst = bonusPercent > 80;
  return [
    isFirst ? 'joinDrawer.bonusUsedForFirstEntry' : 'joinDrawer.bonusUsedForEntry',
    formatNumber(bonusPercent),
  ];
}
