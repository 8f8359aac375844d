import { streamFamily, streamProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import type { StoredDocument } from '../../platform/documents.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { FirestoreUserDoc, TwistTournament, userPath } from '../records.ts';
import { twistDatabaseProvider } from './database.ts';

/** One that cannot be read is left out, and reported once. */
function reader(ref: Ref) {
  const reported = new Set<string>();
  return (documents: readonly StoredDocument[]): readonly TwistTournament[] =>
    documents.flatMap(({ id, data }) => {
      try {
        return TwistTournament.read({ ...data, id });
      } catch (error) {
        if (!reported.has(id)) reportFailure(ref, 'reading a tournament of a list', error);
        reported.add(id);
        return [];
      }
    });
}

/** Those that wait for players. */
export const openTournamentsProvider = streamProvider<readonly TwistTournament[]>(
  'openTournamentsProvider',
  (ref) => (next, fail) => {
    const read = reader(ref);
    return ref
      .read(twistDatabaseProvider)
      .watchCollection(
        'tournaments',
        [{ field: 'startsAt', equals: null }],
        (documents) => next(read(documents)),
        fail,
      );
  },
);

/** The player's own document. It names the tournaments that he is in. */
export const twistUserProvider = streamFamily<{ readonly id: string }, FirestoreUserDoc>(
  'twistUserProvider',
  (ref, { id }) =>
    (next, fail) =>
      ref
        .read(twistDatabaseProvider)
        .watchDocument(userPath(id), (data) => next(FirestoreUserDoc.read({ ...data, id })), fail),
);
