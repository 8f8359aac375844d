import type { CashBattle } from '../../models/cashBattle.ts';
import { fromRupees, NO_MONEY, subtract } from '../../value/paise.ts';
import { isDisqualified } from './contestFacts.ts';

/** Beyond the fee. Less is not worth a party. */
const LEAST_GAIN = fromRupees(4);

/** Whether the viewer has won so much that it is celebrated. */
export const isCrowned = (cashBattle: CashBattle): boolean =>
  cashBattle.state === 'done' &&
  !isDisqualified(cashBattle) &&
  subtract(cashBattle.currentUser?.cashReward ?? NO_MONEY, cashBattle.config.entryFee) >= LEAST_GAIN;
