import { futureFamily } from '../../container/providers.ts';
import type { GameCategory } from '../../games/catalogue.ts';
import { wait } from '../../value/wait.ts';
import { FirestoreUserDoc } from '../records.ts';
import { twistDatabaseProvider } from './database.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

/** Waits until the table that shows them is painted. */
const ASK_AFTER_MS = 100;

/** The kinds of games that each player of a tournament likes. */
export const likesProvider = futureFamily<
  { readonly id: string },
  ReadonlyMap<string, readonly GameCategory[]>
>('likesProvider', async (ref, key) => {
  await wait(ASK_AFTER_MS);
  const [players = []] = ref.read(tournamentDataNotifierProvider(key)).boards ?? [];
  const documents = await ref.read(twistDatabaseProvider).readDocuments(
    'users',
    players.map(({ userId }) => userId),
  );
  return new Map(documents.map(({ id, data }) => [id, FirestoreUserDoc.read(data).gamePreferences]));
});
