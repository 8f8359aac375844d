import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import { TimeLeftBar } from '../../ui/boards/TimeLeftBar.tsx';
import type { Contest } from '../contest.ts';
import { elapsedShare } from '../rules/elapsedShare.ts';
import { timeLeftUrgency } from '../rules/urgency.ts';

/** Fills up until a running contest ends, and changes its colour on the way. */
export function ContestTimeBar({ contest }: { contest: Contest }) {
  const start = contest.startsAt?.epochMilliseconds;
  const end = contest.endsAt?.epochMilliseconds;
  // With other times the bar starts anew, instead of sliding over from its old place.
  return start && end ? <Bar key={`${start} ${end}`} start={start} end={end} /> : null;
}

function Bar({ start, end }: { start: number; end: number }) {
  const container = useContainer();
  const [now] = useState(() => readServerNow(container));
  const urgency = useServerTime((time) => timeLeftUrgency(end - time));
  return (
    <TimeLeftBar
      start={elapsedShare(start, end, now)}
      durationMs={Math.max(0, end - now)}
      color={`var(--${urgency})`}
    />
  );
}
