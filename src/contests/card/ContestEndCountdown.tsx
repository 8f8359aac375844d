import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { MINUTE_MS } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import { isWaitingForPlayers } from '../rules/phases.ts';
import { UrgentCountdown } from './UrgentCountdown.tsx';

/** The time until a running contest ends. */
export function ContestEndCountdown({ contest }: { readonly contest: Contest }) {
  const isWaiting = isWaitingForPlayers(contest);
  const end = contest.endsAt?.epochMilliseconds;
  if (end !== undefined) return <UrgentCountdown target={end} />;
  return <GuessedCountdown key={String(isWaiting)} minutes={isWaiting ? 30 : 10} />;
}

/** For a contest whose end is not known. It is guessed once; guessed at each render, it would never come nearer. */
function GuessedCountdown({ minutes }: { minutes: number }) {
  const container = useContainer();
  const [target] = useState(() => readServerNow(container) + minutes * MINUTE_MS);
  return <UrgentCountdown target={target} />;
}
