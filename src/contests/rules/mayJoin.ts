import type { Contest } from '../contest.ts';

const OPEN: ReadonlySet<Contest['state']> = new Set<Contest['state']>([
  'planned',
  'open',
  'boxLiveWaitingForPMax',
  'boxLiveWaitingExtraForPMax',
]);

/** Whether there is a way in for the viewer. A locked contest has one; its button says why it is closed now. */
export const mayJoin = ({ state, entry, admitsWhileLive }: Contest): boolean =>
  !entry && (OPEN.has(state) || (state === 'live' && admitsWhileLive));
