import type { Contest } from '../contest.ts';

/** Players still come, and what counts is the full contest. */
export const isFilling = ({ state }: Contest): boolean =>
  state === 'planned' || state === 'open' || state === 'full';

export const isRunning = ({ state }: Contest): boolean => state === 'live' || state.startsWith('boxLive');

/** Who plays is settled but for a few who come late, and what counts are the prizes for so many. */
export const hasBegun = (contest: Contest): boolean =>
  isRunning(contest) || contest.state === 'review' || contest.state === 'done';

/** It runs already, and still waits for more of them. */
export const isWaitingForPlayers = ({ state }: Contest): boolean =>
  state === 'boxLiveWaitingForPMax' || state === 'boxLiveWaitingExtraForPMax';

/** When it begins or ends next. Nothing when nobody knows, and once it has ended. */
export function nextTurn(contest: Contest): Contest['startsAt'] {
  if (isFilling(contest)) return contest.startsAt;
  return isRunning(contest) ? contest.endsAt : null;
}

/** Nothing about it changes any more. */
export const isOver = ({ state }: Contest): boolean => state === 'done' || state === 'cancelled';

export const isDisqualified = ({ entry }: Contest): boolean => entry?.dqData != null;

/** How it begins, as it is reported. */
export const startKind = ({ isScheduled }: Contest): 'scheduled' | 'instant' =>
  isScheduled ? 'scheduled' : 'instant';
