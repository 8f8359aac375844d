import type { Container } from '../../container/container.ts';
import { stateProvider, streamFamily } from '../../container/providers.ts';
import type { GameCategory } from '../../games/catalogue.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { FirestoreUserDoc, userPath } from '../records.ts';
import { choiceAfterTap, countKinds } from '../rules/gameKinds.ts';
import { twistDatabaseProvider } from './database.ts';
import { twistUserNotifierProvider } from './tournaments.ts';
import { watchList } from './watchList.ts';

/** How many of a tournament's players have chosen each kind of game. */
export const kindCountsProvider = streamFamily<
  { readonly id: string },
  Partial<Readonly<Record<GameCategory, number>>>
>('kindCountsProvider', (ref, { id }) => (next, fail) => {
  const players = watchList(ref, {
    path: 'users',
    filter: {
      either: [
        { field: 'instantTournamentId', equals: id },
        { field: 'scheduledTournamentId', equals: id },
      ],
    },
    read: FirestoreUserDoc.read,
  });
  return players((documents) => next(countKinds(documents.map((one) => one.gamePreferences))), fail);
});

/** The choice that is being saved. The player's document may not have it yet at the next tap. */
const unsavedChoiceProvider = stateProvider<readonly GameCategory[] | undefined>(
  'unsavedChoiceProvider',
  () => undefined,
  { keepAlive: true },
);

/**
 * Chooses a kind of game, or gives it up. False when there is no room for another one. What is written shows in the
 * player's document at once, and goes from it again if it cannot be saved.
 */
export function toggleKind(container: Container, kind: GameCategory): boolean {
  const unsaved = container.notifier(unsavedChoiceProvider);
  const choice = unsaved.state ?? container.read(twistUserNotifierProvider).data?.gamePreferences ?? [];
  const gamePreferences = choiceAfterTap(choice, kind);
  if (!gamePreferences) return false;
  unsaved.state = gamePreferences;
  const userId = container.read(currentUserStateNotifierProvider)?.id ?? '';
  container
    .read(twistDatabaseProvider)
    .merge(userPath(userId), { gamePreferences })
    .catch((error) => reportFailure(container, 'saving the choice of games', error))
    .finally(() => {
      if (unsaved.state === gamePreferences) unsaved.state = undefined;
    });
  return true;
}
