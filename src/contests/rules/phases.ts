import type { Contest } from '../contest.ts';

/** Players still join; cards show the prizes of a full contest. */
export const isFilling = ({ state }: Contest): boolean =>
  state === 'planned' || state === 'open' || state === 'full';

export const isRunning = ({ state }: Contest): boolean => state === 'live' || state.startsWith('boxLive');

/** Hardly anybody joins any more; cards show the prizes for the players who are there. */
export const hasBegun = (contest: Contest): boolean =>
  isRunning(contest) ||
  contest.state === 'review' ||
  contest.state === 'done' ||
  (contest.state === 'paused' && contest.isPastStart);

/** It runs already, and still waits for more of them. */
export const isWaitingForPlayers = ({ state }: Contest): boolean =>
  state === 'boxLiveWaitingForPMax' || state === 'boxLiveWaitingExtraForPMax';

/** Its start or, once it runs, its end. Null when that is not known, and after the end. */
export function nextTurn(contest: Contest): Contest['startsAt'] {
  if (isFilling(contest)) return contest.startsAt;
  return isRunning(contest) ? contest.endsAt : null;
}

/** Finished or cancelled. */
export const isOver = ({ state }: Contest): boolean => state === 'done' || state === 'cancelled';

export const isDisqualified = ({ entry }: Contest): boolean => entry?.dqData != null;

/** How it starts, for analytics. */
export const startKind = ({ isScheduled }: Contest): 'scheduled' | 'instant' =>
  isScheduled ? 'scheduled' : 'instant';
