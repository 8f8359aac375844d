import type { CashBattle } from '../../models/cashBattle.ts';
import { toPaise } from '../../value/paise.ts';
import { isDisqualified } from './contestFacts.ts';

/** In rupees, beyond the fee. Less is not worth a party. */
const LEAST_GAIN = 4;

/** Whether the viewer has won so much that it is celebrated. */
export const isCrowned = (cashBattle: CashBattle): boolean =>
  cashBattle.state === 'done' &&
  !isDisqualified(cashBattle) &&
  toPaise(cashBattle.currentUser?.cashReward ?? 0) - toPaise(cashBattle.config.entryFee) >=
    toPaise(LEAST_GAIN);
