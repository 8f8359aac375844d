/*
 * Combines a tournament's data, the player's own uploads and the server's time into the state that
 * its page shows. A timer wakes the place of the tournament at each next turn, and that in turn
 * makes the page's state be computed again. Results have a provider of their own, so that views
 * share one computation.
 */
import { providerFamily } from '../../container/providers.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { clockOffsetProvider, readServerNow } from '../../services/time/clock.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { LONGEST_TIMER_MS } from '../../value/wait.ts';
import { rowOf } from '../rules/board.ts';
import { type CurrentTournamentState, currentTournament } from '../rules/currentTournament.ts';
import { type Results, resultsOf } from '../rules/results.ts';
import { ownScore } from '../rules/uploadMachine.ts';
import { nextTurnOf, type Place, whereIs } from '../rules/whereIs.ts';
import { pointsNotifierProvider } from './points.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

interface Key {
  readonly id: string;
}

/** The phase of the tournament. Computed when a phase ends and when the app returns to the foreground. */
const placeProvider = providerFamily<Key, Place | undefined>('tournamentPlaceProvider', (ref, key) => {
  const { tournament } = ref.watch(tournamentDataNotifierProvider(key));
  // A new offset moves the server's present time, so the place and its timer must be worked out
  // again.
  ref.watch(clockOffsetProvider);
  const now = readServerNow(ref);
  const turnsAt = tournament ? nextTurnOf(tournament, now) : undefined;
  const again = () => ref.invalidate(placeProvider(key));
  // A browser timer cannot hold a delay beyond 32 bits, so a distant turn is cut to the longest
  // one. The early run does no harm: it finds the same place and sets the next timer.
  const timer =
    turnsAt === undefined ? undefined : setTimeout(again, Math.min(turnsAt - now, LONGEST_TIMER_MS));
  // Every new computation sets a timer of its own, so the old one has to go.
  ref.onDispose(() => clearTimeout(timer));
  ref.onDispose(onReturn(ref, again));
  return tournament ? whereIs(tournament, now) : undefined;
});

/** The results, computed once for all views. */
const resultsProvider = providerFamily<Key, Results>('resultsProvider', (ref, key) => {
  const { tournament, boards = [] } = ref.watch(tournamentDataNotifierProvider(key));
  return tournament ? resultsOf(tournament, boards) : { rounds: [], totals: [], winners: [] };
});

/** What the page of a tournament shows now. */
export const currentTournamentProvider = providerFamily<Key, CurrentTournamentState>(
  'currentTournamentProvider',
  (ref, key) => {
    // The value is not used. Watching it is what brings a new computation when a phase ends, as
    // the passing of time alone changes none of the data below.
    ref.watch(placeProvider(key));
    const { tournament = null, boards = null } = ref.watch(tournamentDataNotifierProvider(key));
    const userId = ref.watch(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
    const uploads = ref.watch(pointsNotifierProvider(key));
    // Rounds count from 1 and boards from 0, so round 1 reads `boards[0]`. Without boards there is
    // no row, and the uploads are all that `ownScore` has to go by.
    const scoreIn = (round: number) => ownScore(uploads, round, rowOf(boards?.[round - 1], userId));
    // A function, so that the results are watched once the rules ask for them and not before.
    const results = () => ref.watch(resultsProvider(key));
    return currentTournament({ tournament, boards, scoreIn, results }, readServerNow(ref));
  },
);
