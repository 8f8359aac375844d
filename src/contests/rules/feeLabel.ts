import { formatAmount } from '../../ui/text/formatAmount.ts';
import { type Contest, factsOf } from './contestFacts.ts';

/** What an entry-fee button says, without the rupee sign. */
interface FeeLabel {
  readonly price: string;
  /** The full fee, struck through beside a lower price. */
  readonly was?: string;
  /** In percent, for the plate at the button's corner. */
  readonly off?: number;
}

/** From this part of the fee on, a bonus is worth a plate. */
const NOTABLE = 0.3;

export const isBonusNotable = (contest: Contest): boolean =>
  factsOf(contest).entryInfo.feeBreakUp.bonusPercentage >= NOTABLE;

/** `showsOff`: the configuration lets buttons say how much is off. */
export function feeLabel(contest: Contest, showsOff: boolean): FeeLabel {
  const { config, entryInfo } = factsOf(contest);
  const { discount, feeBreakUp } = entryInfo;
  const share = discount?.percentage ?? feeBreakUp.bonusPercentage;
  const off = showsOff && (discount || isBonusNotable(contest)) ? { off: Math.round(share * 100) } : {};
  const isPlain = contest.cashBattle?.currentUser || (!discount && feeBreakUp.bonus === 0);
  if (isPlain) return { price: formatAmount(config.entryFee), ...off };
  const price = discount?.entryFee ?? config.entryFee - feeBreakUp.bonus;
  return { price: formatAmount(price), was: formatAmount(config.entryFee), ...off };
}
