import { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { halve, multiply, type Paise, subtract } from '../../value/paise.ts';

interface Terms {
  readonly entryFee: Paise;
  /** How much of the fees host and platform keep together, in percent. */
  readonly serviceTakeRate: number;
}

/** Who gets how much of the fees of so many players. It stands until the server has proposed the prizes. */
export function poolOf({ entryFee, serviceTakeRate }: Terms, players: number): CashBattleRewardBreakup {
  const totalPrizePool = multiply(entryFee, players);
  const cut = multiply(totalPrizePool, serviceTakeRate / 100);
  const [creatorTakeAmount, serviceTakeAmount] = halve(cut);
  return CashBattleRewardBreakup({
    creatorTakeAmount,
    serviceTakeAmount,
    totalPrizePool,
    actualNetPrizePool: subtract(totalPrizePool, cut),
  });
}
