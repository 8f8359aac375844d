import { useSwitch } from '../../services/config/config.ts';
import type { Contest } from '../contest.ts';
import { admitsPlayers } from '../rules/mayJoin.ts';
import { isDisqualified } from '../rules/phases.ts';

/** Whether a player can invite friends to a contest of the house. Players' own tournaments have other keys for it. */
export const mayShare = (contest: Contest): boolean =>
  contest.mode !== 'userCreated' &&
  !!contest.entry &&
  !isDisqualified(contest) &&
  !contest.isPractice &&
  admitsPlayers(contest);

export const useMayShare = (contest: Contest): boolean =>
  useSwitch('enable_contest_share') && mayShare(contest);
