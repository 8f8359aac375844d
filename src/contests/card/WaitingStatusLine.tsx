import type { CashBattle } from '../../models/cashBattle.ts';
import { useServerTime } from '../../services/clock.ts';
import { useText } from '../../services/localization.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { running } from '../rules/contestFacts.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { startsWithinAnHour, startText } from '../rules/startText.ts';
import { UrgentCountdown } from './UrgentCountdown.tsx';

/** What a contest waits for: its start, or more players. */
export function WaitingStatusLine({ cashBattle }: { cashBattle: CashBattle }) {
  const { startsAt } = cashBattle;
  return startsAt ? <Start startsAt={startsAt} /> : <Players cashBattle={cashBattle} />;
}

function Start({ startsAt }: { startsAt: NonNullable<CashBattle['startsAt']> }) {
  const isNear = useServerTime((now) => startsWithinAnHour(startsAt, now));
  const start = useServerTime((now) => startText(startsAt, now, 'card'));
  if (!isNear) return `Starts at ${start}`;
  return (
    <span>
      Starts in <UrgentCountdown target={startsAt} />
    </span>
  );
}

function Players({ cashBattle }: { cashBattle: CashBattle }) {
  const say = useText();
  const missing = missingPlayers(running(cashBattle), 'full');
  const isHalfFull = cashBattle.currentSize >= cashBattle.config.size.totalSize / 2;
  if (missing < 1 || (!cashBattle.currentUser && !isHalfFull)) return 'Looking for players...';
  return <MarkupText text={say('tournamentCardMsgs.waitingFor', missing, missing < 2 ? '' : 's')} />;
}
