import type { Contest } from '../contest.ts';
import { contestView } from '../rules/contestView.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { StartsAtLabel } from './CardHeader.tsx';
import { ContestStatusBanner } from './ContestStatusBanner.tsx';

/** How far a contest is, in one line. */
export const ContestStateLine = ({ contest }: { contest: Contest }) =>
  contestView(contest).banner ? <ContestStatusBanner contest={contest} /> : <StartLine contest={contest} />;

/** What it waits for before it has begun. */
function StartLine({ contest }: { contest: Contest }) {
  if (contest.state === 'paused') return 'Contest is currently paused...';
  if (contest.startsAt) return <StartsAtLabel startsAt={contest.startsAt} prefix="Starts At " />;
  const missing = missingPlayers(contest, 'start');
  if (!contest.entry || missing < 1) return 'Looking for players...';
  return `Waiting for ${missing} more player${missing === 1 ? '' : 's'}...`;
}
