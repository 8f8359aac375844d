import type { TierEnum } from '../../models/contestConfig.ts';
import type { Contest } from '../contest.ts';
import { isOver, isWaitingForPlayers } from './phases.ts';

/** Why nobody can join any more. */
export type NotJoinReason = 'completed' | 'fullHouse' | 'contestLive';

/** Nothing while there is a way in, and while nobody can say. */
export function whyNotJoin(contest: Contest): NotJoinReason | undefined {
  const { state, joined, maxPlayers, admitsWhileLive } = contest;
  if (isOver(contest) || state === 'review') return 'completed';
  if (state === 'full' || joined >= maxPlayers) return 'fullHouse';
  const isClosed = state === 'boxLiveCountingDownToEnd' || (state === 'live' && !admitsWhileLive);
  return isClosed ? 'contestLive' : undefined;
}

/** Whether there is a way in for those who are not in it yet. */
export const letsIn = (contest: Contest): boolean => hasDoor(contest) && whyNotJoin(contest) === undefined;

/** Whether there is one for the viewer. A locked contest has one; its button says why it is closed now. */
export const mayJoin = (contest: Contest): boolean => !contest.entry && letsIn(contest);

/** A paused contest, or one whose state nobody knows, lets nobody in, and may still do so later. */
const hasDoor = (contest: Contest): boolean =>
  ['planned', 'open', 'live'].includes(contest.state) || isWaitingForPlayers(contest);

/** Whether the contest is for players of this rank in the outside game. Where nobody knows it, the server decides. */
export const admitsTier = ({ tiers }: Contest, tier: TierEnum): boolean =>
  tiers.length === 0 || tier === 'unknown' || tiers.includes(tier);
