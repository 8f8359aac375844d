import { useServerTime } from '../../services/time/clock.ts';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { countedPlayers } from '../rules/missingPlayers.ts';
import { startsWithinAnHour, startText } from '../rules/startText.ts';
import { UrgentCountdown } from './UrgentCountdown.tsx';

/** What a contest waits for: its start, or more players. */
export function WaitingStatusLine({ contest }: { contest: Contest }) {
  const { startsAt } = contest;
  return startsAt ? <Start startsAt={startsAt} /> : <MissingPlayers contest={contest} />;
}

function Start({ startsAt }: { startsAt: NonNullable<Contest['startsAt']> }) {
  const say = useText();
  const isNear = useServerTime((now) => startsWithinAnHour(startsAt, now));
  const start = useServerTime((now) => startText(startsAt, now, 'card', say.plain));
  if (!isNear) return say('contest.startsAt', start);
  return say('contest.startsIn', <UrgentCountdown target={startsAt} />);
}

export function MissingPlayers({ contest }: { contest: Contest }) {
  const say = useText();
  const missing = countedPlayers(contest);
  if (missing === undefined) return say('contest.looking');
  return say('tournamentCardMsgs.waitingFor', missing);
}
