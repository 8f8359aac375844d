import { StartsAtLabel } from '../../card/CardHeader.tsx';
import type { Contest } from '../../rules/contestFacts.ts';
import { missingPlayers } from '../../rules/missingPlayers.ts';

/** What a contest that has not begun waits for. */
export function ContestStartLine({ contest }: { contest: Contest }) {
  const { cashBattle } = contest;
  if (cashBattle?.state === 'paused') return 'Contest is currently paused...';
  if (cashBattle?.startsAt) return <StartsAtLabel startsAt={cashBattle.startsAt} prefix="Starts At " />;
  const missing = missingPlayers(contest, 'start');
  if (!cashBattle?.currentUser || missing < 1) return 'Looking for players...';
  return `Waiting for ${missing} more player${missing === 1 ? '' : 's'}...`;
}
