/*
 * Joins a tournament by its id through `sendOnce`, which gets both the request and a way to check
 * for its effect. The check reads the player's document.
 */
import { apiProvider } from '../../api/client.ts';
import { type Outcome, sendOnce } from '../../api/sendOnce.ts';
import type { Ref } from '../../container/ref.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { joinTwistTournament } from '../operations.ts';
import { FirestoreUserDoc } from '../records.ts';
import { twistDatabaseProvider } from './database.ts';

/** The player's document names a tournament that he has joined, but not at once. */
const NAMED_WITHIN_MS = 10_000;

/** Takes the fee and a place, once. */
export async function joinTournament(ref: Pick<Ref, 'read' | 'notifier'>, id: string): Promise<Outcome> {
  // The name kept for the request contains the id, so joins of different tournaments stay apart.
  const outcome = await sendOnce(ref, {
    action: 'joining a live tournament',
    keptAs: `joining live tournament ${id}`,
    send: () => ref.read(apiProvider).send(joinTwistTournament, { tournamentID: id }),
    async hasHappened() {
      const userId = ref.read(currentUserStateNotifierProvider)?.id ?? '';
      const [own] = await ref.read(twistDatabaseProvider).readDocuments('users', [userId]);
      const { instantTournamentId, scheduledTournamentId } = FirestoreUserDoc.read(own?.data ?? {});
      // The id alone does not tell an instant tournament from a scheduled one, so either field may
      // name it. A missing document names neither.
      return [instantTournamentId, scheduledTournamentId].includes(id);
    },
    lookForMs: NAMED_WITHIN_MS,
  });
  // This runs for whatever outcome is returned, as the fee may have been taken even when that is
  // not certain.
  moneyHasMoved(ref);
  return outcome;
}
