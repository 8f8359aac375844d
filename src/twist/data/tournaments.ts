/*
 * Turns live documents into the lists and the single tournament that the player's pages show. The
 * streams follow the waiting tournaments, the quick configs, the player's document and one
 * tournament by its id. The derived providers build on them: the player's document names an id,
 * the id selects a tournament, and this joins the lists in what `openShows` gets. A document that
 * fails to be read is reported, and what happens next differs by stream: a list leaves it out, the
 * player's document fails, and a single tournament becomes null.
 */
import type { AsyncValue } from '../../container/async.ts';
import { providerFamily, streamFamily, streamProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import type { DocumentData } from '../../platform/documents.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import {
  FirestoreUserDoc,
  TwistTournament,
  TwistTournamentConfig,
  tournamentPath,
  userPath,
} from '../records.ts';
import { type OpenShow, type OwnShow, openShows } from '../rules/openShows.ts';
import { twistDatabaseProvider } from './database.ts';
import { watchList } from './watchList.ts';

/** All tournaments that have not begun. */
export const waitingTournamentsProvider = streamProvider<readonly TwistTournament[]>(
  'waitingTournamentsProvider',
  (ref) =>
    watchList(ref, {
      path: 'tournaments',
      filter: { field: 'startsAt', equals: null },
      read: TwistTournament.read,
    }),
);

const quickConfigsProvider = streamProvider<readonly TwistTournamentConfig[]>('quickConfigsProvider', (ref) =>
  watchList(ref, {
    path: 'tournamentConfigs',
    filter: { field: 'instant', equals: true },
    read: TwistTournamentConfig.read,
  }),
);

/** The player's own document: the tournaments that they are in, and the kinds of games that they like. */
export const twistUserNotifierProvider = streamProvider<FirestoreUserDoc>(
  'twistUserNotifierProvider',
  (ref) => {
    // Only the id is selected, so other changes to the user don't start the subscription anew,
    // while another player does.
    const id = ref.watch(currentUserStateNotifierProvider, (user) => user?.id);
    return (next, fail) => {
      // Without a player nothing is ever given: the stream neither has data nor fails until an id
      // is there and it is built again.
      if (!id) return () => {};
      const take = (data: DocumentData | null) => {
        try {
          // A missing document is null, which spreads to nothing, so the record is then read from
          // the id alone.
          next(FirestoreUserDoc.read({ ...data, id }));
        } catch (error) {
          reportFailure(ref, "reading the player's document", error);
          fail(error);
        }
      };
      return ref.read(twistDatabaseProvider).watchDocument(userPath(id), take, fail);
    };
  },
);

/** Null when there is no such tournament, or none that can be read. */
const getTournamentProvider = streamFamily<{ readonly id: string }, TwistTournament | null>(
  'getTournamentProvider',
  (ref, { id }) =>
    (next, fail) =>
      ref.read(twistDatabaseProvider).watchDocument(
        tournamentPath(id),
        (data) => {
          try {
            // Null passes through unread, which keeps a missing tournament apart from one that is
            // still loading.
            next(data && TwistTournament.read({ ...data, id }));
          } catch (error) {
            reportFailure(ref, 'reading a live tournament', error);
            // Gives null instead of failing, and the subscription goes on: a later version of the
            // document that can be read replaces the null.
            next(null);
          }
        },
        fail,
      ),
);

/** The mega or the quick tournament that the player's document names. */
export const ownShowProvider = providerFamily<{ readonly type: 'mega' | 'quick' }, OwnShow | undefined>(
  'ownShowProvider',
  (ref, { type }) => {
    const id = ref.watch(twistUserNotifierProvider, ({ data }) =>
      type === 'mega' ? data?.scheduledTournamentId : data?.instantTournamentId,
    );
    // `tournament` is undefined while its document is loading and null when it is missing or can't
    // be read. The id is given in all these cases.
    return id ? { id, tournament: ref.watch(getTournamentProvider({ id })).data } : undefined;
  },
);

/** The shows that the player can join. The last list stays if a reload fails. */
export const openShowsProvider = providerFamily<
  { readonly type: 'mega' | 'quick' },
  Pick<AsyncValue<readonly OpenShow[]>, 'status' | 'data'>
>('openShowsProvider', (ref, { type }) => {
  const waiting = ref.watch(waitingTournamentsProvider);
  // Mega shows don't need the configs, so they neither wait for them nor fail with them.
  const configs = type === 'quick' ? ref.watch(quickConfigsProvider) : undefined;
  const known = ref.watch(ownShowProvider({ type }));
  // Decided by the data and not by the status: a list that has failed after it had data still
  // counts.
  if (!waiting.data || (configs && !configs.data)) {
    // One failed list is enough for an error, even if the other is still loading.
    const hasFailed = [waiting, configs].some((list) => list?.status === 'error');
    return { status: hasFailed ? 'error' : 'loading' };
  }
  // The player's own tournament may already be among the waiting ones. That copy fills in as long
  // as its own document gives undefined or null.
  const listed = waiting.data.find(({ id }) => id === known?.id);
  const own = known && { id: known.id, tournament: known.tournament ?? listed };
  return {
    status: 'data',
    data: openShows(type, { tournaments: waiting.data, configs: configs?.data ?? [], own }),
  };
});

/** Asks for the lists anew. */
export function retryOpenShows(ref: Writer): void {
  // Only the two lists start again. The player's document and their own tournament keep their
  // subscriptions.
  ref.invalidate(waitingTournamentsProvider);
  ref.invalidate(quickConfigsProvider);
}
