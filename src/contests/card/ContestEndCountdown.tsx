import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import type { CashBattle } from '../../models/cashBattle.ts';
import { readServerNow } from '../../services/clock.ts';
import { isWaitingForPlayers } from '../rules/contestFacts.ts';
import { UrgentCountdown } from './UrgentCountdown.tsx';

const MINUTE = 60_000;

interface EndCountdownProps {
  readonly cashBattle: CashBattle;
  readonly onEnd?: () => void;
}

/** The time until a running contest ends. */
export function ContestEndCountdown({ cashBattle, onEnd }: EndCountdownProps) {
  const isWaiting = isWaitingForPlayers(cashBattle);
  const end = cashBattle.endsAt?.epochMilliseconds;
  if (end !== undefined) return <UrgentCountdown target={end} onEnd={onEnd} />;
  return <GuessedCountdown key={String(isWaiting)} minutes={isWaiting ? 30 : 10} />;
}

/** Nobody has said when it ends. The guess is made once, or it would never come nearer. */
function GuessedCountdown({ minutes }: { minutes: number }) {
  const container = useContainer();
  const [target] = useState(() => readServerNow(container) + minutes * MINUTE);
  return <UrgentCountdown target={target} />;
}
