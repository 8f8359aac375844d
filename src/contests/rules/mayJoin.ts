import type { TierEnum } from '../../models/contestConfig.ts';
import type { Contest } from '../contest.ts';
import { isOver, isWaitingForPlayers } from './phases.ts';

/** Why nobody can join any more. */
export type NotJoinReason = 'completed' | 'fullHouse' | 'contestLive';

/** Undefined while players can join, and while nobody can say. */
export function whyNotJoin(contest: Contest): NotJoinReason | undefined {
  const { state, joined, maxPlayers, admitsWhileLive } = contest;
  if (isOver(contest) || state === 'review') return 'completed';
  if (state === 'full' || joined >= maxPlayers) return 'fullHouse';
  const isClosed = state === 'boxLiveCountingDownToEnd' || (state === 'live' && !admitsWhileLive);
  return isClosed ? 'contestLive' : undefined;
}

/** Whether new players can join. */
export const admitsPlayers = (contest: Contest): boolean =>
  isJoinableState(contest) && whyNotJoin(contest) === undefined;

/** Whether the viewer can join. A locked contest counts as open: its button says why they cannot join now. */
export const mayJoin = (contest: Contest): boolean => !contest.entry && admitsPlayers(contest);

/** A contest that is paused or in an unknown state admits nobody now, but may do so later. */
const isJoinableState = (contest: Contest): boolean =>
  ['planned', 'open', 'live'].includes(contest.state) || isWaitingForPlayers(contest);

/** Whether the contest is for players of this rank in the outside game. Where the rank is unknown, the server decides. */
export const admitsTier = ({ tiers }: Contest, tier: TierEnum): boolean =>
  tiers.length === 0 || tier === 'unknown' || tiers.includes(tier);
