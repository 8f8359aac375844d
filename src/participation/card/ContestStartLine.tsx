/*
 * Picks the one line that tells why a contest has not begun: a pause comes before a start time,
 * and a start time before missing players.
 */
import { StartsAtLabel } from '../../contests/card/CardHeader.tsx';
import { UrgentCountdown } from '../../contests/card/UrgentCountdown.tsx';
import { type Contest, factsOf } from '../../contests/model/contestFacts.ts';
import { missingPlayers } from '../../contests/model/missingPlayers.ts';

/** What a contest that has not begun waits for. */
export function ContestStartLine({ contest }: { contest: Contest }) {
  const { cashBattle } = contest;
  if (cashBattle?.state === 'paused') return 'Contest is currently paused...';
  if (cashBattle?.startsAt) {
    if (factsOf(contest).isScheduled) {
      return <StartsAtLabel startsAt={cashBattle.startsAt} prefix="Starts At " />;
    }
    return (
      <span>
        Starts in <UrgentCountdown target={cashBattle.startsAt} />
      </span>
    );
  }
  const missing = missingPlayers(contest, 'start');
  // The number is told only to a player who is in the battle and while at least one is missing: 1
  // gives "1 more player", 2 gives "2 more players".
  if (!cashBattle?.currentUser || missing < 1) return 'Looking for players...';
  return `Waiting for ${missing} more player${missing === 1 ? '' : 's'}...`;
}
