import type { AsyncValue } from '../../container/async.ts';
import { providerFamily, streamFamily, streamProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import type { DocumentFilter, StoredDocument } from '../../platform/documents.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { paced } from '../../value/paced.ts';
import { equals } from '../../value/value.ts';
import {
  FirestoreUserDoc,
  TwistTournament,
  TwistTournamentConfig,
  tournamentPath,
  userPath,
} from '../records.ts';
import { type OpenShow, type OwnShow, openShows } from '../rules/openShows.ts';
import { twistDatabaseProvider } from './database.ts';

/** A hundred players may join within a second. */
const CONVERT_EVERY_MS = 500;

interface Collection<T> {
  readonly path: string;
  readonly filter: DocumentFilter;
  readonly read: (data: object) => T;
}

/**
 * Follows a list. What has not changed stays the same object, so that only changed cards render. One that cannot be read
 * is left out, and reported once.
 */
function watchList<T>(ref: Ref, { path, filter, read }: Collection<T>) {
  return (next: (items: readonly T[]) => void, fail: (error: unknown) => void) => {
    let known = new Map<string, { readonly data: unknown; readonly items: readonly T[] }>();
    const reported = new Set<string>();
    const convert = ({ id, data }: StoredDocument): readonly T[] => {
      try {
        return [read({ ...data, id })];
      } catch (error) {
        if (!reported.has(id)) reportFailure(ref, 'reading a live tournament of a list', error);
        reported.add(id);
        return [];
      }
    };
    const list = paced(CONVERT_EVERY_MS, (documents: readonly StoredDocument[]) => {
      known = new Map(
        documents.map((document) => {
          const { id, data } = document;
          const former = known.get(id);
          return [id, former && equals(former.data, data) ? former : { data, items: convert(document) }];
        }),
      );
      next([...known.values()].flatMap(({ items }) => items));
    });
    const stop = ref.read(twistDatabaseProvider).watchCollection(path, [filter], list.give, fail);
    return () => {
      stop();
      list.stop();
    };
  };
}

/** Those that have not begun. */
const waitingTournamentsProvider = streamProvider<readonly TwistTournament[]>(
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

/** The player's own document: the tournaments that he is in, and the kinds of games that he likes. */
export const twistUserNotifierProvider = streamProvider<FirestoreUserDoc>(
  'twistUserNotifierProvider',
  (ref) => {
    const id = ref.watch(currentUserStateNotifierProvider, (user) => user?.id);
    return (next, fail) =>
      id
        ? ref
            .read(twistDatabaseProvider)
            .watchDocument(userPath(id), (data) => next(FirestoreUserDoc.read({ ...data, id })), fail)
        : () => {};
  },
);

/** Null when there is no such tournament, or none that can be read. */
export const getTournamentProvider = streamFamily<{ readonly id: string }, TwistTournament | null>(
  'getTournamentProvider',
  (ref, { id }) =>
    (next, fail) =>
      ref.read(twistDatabaseProvider).watchDocument(
        tournamentPath(id),
        (data) => {
          try {
            next(data && TwistTournament.read({ ...data, id }));
          } catch (error) {
            reportFailure(ref, 'reading a live tournament', error);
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
    return id ? { id, tournament: ref.watch(getTournamentProvider({ id })).data } : undefined;
  },
);

/** What can be entered. A failure keeps the last list beside it. */
export const openShowsProvider = providerFamily<
  { readonly type: 'mega' | 'quick' },
  Pick<AsyncValue<readonly OpenShow[]>, 'status' | 'data'>
>('openShowsProvider', (ref, { type }) => {
  const waiting = ref.watch(waitingTournamentsProvider);
  const configs = type === 'quick' ? ref.watch(quickConfigsProvider) : undefined;
  const known = ref.watch(ownShowProvider({ type }));
  if (!waiting.data || (configs && !configs.data)) {
    const hasFailed = [waiting, configs].some((list) => list?.status === 'error');
    return { status: hasFailed ? 'error' : 'loading' };
  }
  const listed = waiting.data.find(({ id }) => id === known?.id);
  const own = known && { id: known.id, tournament: known.tournament ?? listed };
  return {
    status: 'data',
    data: openShows(type, { tournaments: waiting.data, configs: configs?.data ?? [], own }),
  };
});

/** Asks for the lists anew. */
export function retryOpenShows({ invalidate }: Pick<Ref, 'invalidate'>): void {
  invalidate(waitingTournamentsProvider);
  invalidate(quickConfigsProvider);
}
