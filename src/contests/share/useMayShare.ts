import { useSwitch } from '../../services/config/config.ts';
import type { Contest } from '../contest.ts';
import { admitsPlayers } from '../rules/mayJoin.ts';
import { isDisqualified } from '../rules/phases.ts';

/** Whether a player can bring friends into a contest of the house. The hosts of their own have keys for it. */
export const mayShare = (contest: Contest): boolean =>
  contest.mode !== 'userCreated' &&
  !!contest.entry &&
  !isDisqualified(contest) &&
  !contest.isPractice &&
  admitsPlayers(contest);

export const useMayShare = (contest: Contest): boolean =>
  useSwitch('enable_contest_share') && mayShare(contest);
