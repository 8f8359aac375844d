import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { readServerNow } from '../../services/clock.ts';
import type { Contest } from '../contest.ts';
import { isWaitingForPlayers } from '../rules/phases.ts';
import { UrgentCountdown } from './UrgentCountdown.tsx';

const MINUTE_MS = 60_000;

/** The time until a running contest ends. */
export function ContestEndCountdown({ contest }: { readonly contest: Contest }) {
  const isWaiting = isWaitingForPlayers(contest);
  const end = contest.endsAt?.epochMilliseconds;
  if (end !== undefined) return <UrgentCountdown target={end} />;
  return <GuessedCountdown key={String(isWaiting)} minutes={isWaiting ? 30 : 10} />;
}

/** Nobody has said when it ends. The guess is made once, or it would never come nearer. */
function GuessedCountdown({ minutes }: { minutes: number }) {
  const container = useContainer();
  const [target] = useState(() => readServerNow(container) + minutes * MINUTE_MS);
  return <UrgentCountdown target={target} />;
}
