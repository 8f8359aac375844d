import { provider } from '../../container/providers.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { twistUserNotifierProvider } from './tournaments.ts';

const FIELDS = ['instantTournamentId', 'scheduledTournamentId'] as const;

/**
 * Has the wallet read anew when a show lets its player go: it has paid its prizes, or was called off and has given the fee
 * back. The player may have left all pages of the show by then.
 */
export const walletAfterShowsProvider = provider(
  'walletAfterShowsProvider',
  (ref) =>
    ref.listen(twistUserNotifierProvider, ({ data: after }, { data: before }) => {
      if (!before || !after) return;
      if (FIELDS.some((field) => before[field] !== null && after[field] !== before[field]))
        moneyHasMoved(ref);
    }),
  { keepAlive: true },
);
