import { useContainer, useListen } from '../../container/react.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';

const FIELDS = ['instantTournamentId', 'scheduledTournamentId'] as const;

/** A show that lets its players go has paid its prizes, or was called off and has given the fee back. */
export function useMoneyOfShows(): void {
  const container = useContainer();
  useListen(twistUserNotifierProvider, ({ data: after }, { data: before }) => {
    if (!before || !after) return;
    if (FIELDS.some((field) => before[field] !== null && after[field] !== before[field]))
      moneyHasMoved(container);
  });
}
