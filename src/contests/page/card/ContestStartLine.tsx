/*
 * Words the single line shown before a start: a pause comes first, then a known start time, and
 * last the number of players still missing.
 */
import { StartsAtLabel } from '../../card/CardHeader.tsx';
import type { Contest } from '../../contest.ts';
import { missingPlayers } from '../../rules/missingPlayers.ts';

/** What a contest that has not begun waits for. */
export function ContestStartLine({ contest }: { contest: Contest }) {
  if (contest.state === 'paused') return 'Contest is currently paused...';
  if (contest.startsAt) return <StartsAtLabel startsAt={contest.startsAt} prefix="Starts At " />;
  const missing = missingPlayers(contest, 'start');
  // Onlookers get the general text, as does a count below 1, which would otherwise read as a wait
  // for nobody.
  if (!contest.entry || missing < 1) return 'Looking for players...';
  return `Waiting for ${missing} more player${missing === 1 ? '' : 's'}...`;
}
