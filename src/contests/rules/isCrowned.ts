import { fromRupees, NO_MONEY, subtract } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { isDisqualified } from './phases.ts';

/** What a player has to win beyond their fee to be celebrated. */
const LEAST_GAIN = fromRupees(4);

/** Whether the viewer has won so much that it is celebrated. */
export const isCrowned = (contest: Contest): boolean =>
  contest.state === 'done' &&
  !isDisqualified(contest) &&
  subtract(contest.entry?.cashReward ?? NO_MONEY, contest.fee.full) >= LEAST_GAIN;
