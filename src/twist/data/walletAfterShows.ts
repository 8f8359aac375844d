import { provider, stateFamily } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import { runLater } from '../../services/phone/tryAgain.ts';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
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

/** What the player had won in a show when the wallet was last read for that. */
const knownWinningsProvider = stateFamily<{ readonly id: string }, Paise>(
  'knownWinningsProvider',
  () => NO_MONEY,
  { keepAlive: true },
);

/** Has the wallet read anew when a round has paid the player. `winnings`: of all rounds so far. */
export function noteWinnings(ref: Writer, id: string, winnings: Paise): void {
  const known = ref.notifier(knownWinningsProvider({ id }));
  if (winnings === known.state) return;
  known.state = winnings;
  moneyHasMoved(ref);
}

/** The server books the prizes of a round just after it takes no more points. */
const BOOKED_WITHIN_MS = 1000;

/** For players who leave the scores before the prizes are booked: has the wallet read anew then. */
export const lookForPrizeProvider = provider(
  'lookForPrizeProvider',
  (ref) => {
    let stop = () => {};
    ref.onDispose(() => stop());
    return (closesInMs: number): void => {
      stop();
      stop = runLater(ref, Math.max(0, closesInMs) + BOOKED_WITHIN_MS, () => moneyHasMoved(ref));
    };
  },
  { keepAlive: true },
);
