import { CashBattleRewardBreakup, type CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { halve, multiply, subtract } from '../../value/paise.ts';
import type { CustomTournamentInfo, Terms } from '../customTournamentInfo.ts';

/** Who gets how much of the fees of so many players. It stands until the server has proposed the prizes. */
export function poolOf({ entryFee, serviceTakeRate }: Terms, joined: number): CashBattleRewardBreakup {
  const totalPrizePool = multiply(entryFee, joined);
  const cut = multiply(totalPrizePool, serviceTakeRate / 100);
  const [creatorTakeAmount, serviceTakeAmount] = halve(cut);
  return CashBattleRewardBreakup({
    creatorTakeAmount,
    serviceTakeAmount,
    totalPrizePool,
    actualNetPrizePool: subtract(totalPrizePool, cut),
  });
}

/** The figures of a full tournament, the server's where they are there. */
export const breakupOf = (draft: CustomTournamentInfo): CashBattleRewardBreakup =>
  draft.prizePoolBreakUp ?? poolOf(draft, draft.playersCount);

/** The prizes that the tournament will have. */
export const prizesOf = ({
  customRewardsSplit,
  prizePoolBreakUp,
}: CustomTournamentInfo): readonly CashBattleRewardSplit[] =>
  customRewardsSplit.length > 0 ? customRewardsSplit : (prizePoolBreakUp?.breakup ?? []);
