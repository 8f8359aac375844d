import type { EntryFeeBreakUp } from '../../models/contestConfig.ts';
import type { TextKey } from '../../services/localization.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { toPaise, toRupees } from '../../value/paise.ts';
import { type Contest, factsOf } from '../rules/contestFacts.ts';

type Split = EntryFeeBreakUp;

/** In paise, so that many small parts add up. */
const sum = (...rupees: readonly number[]): number =>
  toRupees(rupees.reduce((total, amount) => total + toPaise(amount), 0));

/** What has to be added before the wallet can pay the fee; 0 when it can. */
export const missingCash = ({ depositRequired }: Split): number => Math.max(0, sum(-depositRequired));

/** What the player has added himself, or got for it. */
export const ownMoney = ({ deposit, depositBonus }: Split): number => sum(deposit, depositBonus);

/** The fee after the discount that everybody gets, or after the player's bonus. */
export function reducedFee(contest: Contest): number {
  const { config, entryInfo } = factsOf(contest);
  return entryInfo.discount?.entryFee ?? sum(config.entryFee, -entryInfo.feeBreakUp.bonus);
}

/** 0.815 → 81.5 */
const percent = (share: number): number => Math.round(share * 10_000) / 100;

/** For the ribbon, in percent. Little is not worth one. */
export function percentOff(contest: Contest): number | undefined {
  const { discount, feeBreakUp } = factsOf(contest).entryInfo;
  const off = percent(discount?.percentage ?? feeBreakUp.bonusPercentage);
  return off < 10 ? undefined : off;
}

/** Bonus pays so much of the fee that the fee itself is the news, not the cash that is missing. */
export const isMostlyBonus = ({ bonusPercentage }: Split): boolean => percent(bonusPercentage) >= 90;

/** The fee that the player would pay with all the bonus that counts here. Undefined when that saves no rupee. */
export function lowerFee(fee: number, { bonus, deltaFromMaxBonusUsage }: Split): number | undefined {
  const more = Math.round(deltaFromMaxBonusUsage);
  return more < 1 ? undefined : sum(fee, -more, -bonus);
}

/** How much of the fee bonus pays, for a text with the coin in it. Undefined when it pays nothing. */
export function bonusUsed({ bonusPercentage }: Split): readonly [key: TextKey, percent: string] | undefined {
  if (bonusPercentage <= 0) return undefined;
  const isFirst = bonusPercentage > 0.8;
  return [
    isFirst ? 'joinDrawer.bonusUsedForFirstEntry' : 'joinDrawer.bonusUsedForEntry',
    formatAmount(percent(bonusPercentage)),
  ];
}
