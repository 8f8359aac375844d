import { apiProvider } from '../../api/client.ts';
import { type Outcome, sendOnce } from '../../api/sendOnce.ts';
import type { Ref } from '../../container/ref.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { wait } from '../../value/wait.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { joinTwistTournament } from '../operations.ts';
import { FirestoreUserDoc, userPath } from '../records.ts';
import { twistDatabaseProvider } from './database.ts';

/** The player's document names a tournament that he has joined, but not at once. */
const NAMED_WITHIN_MS = 10_000;

/** Takes the fee and a place, once. */
export async function joinTournament(ref: Pick<Ref, 'read' | 'notifier'>, id: string): Promise<Outcome> {
  const outcome = await sendOnce(ref, {
    action: 'joining a live tournament',
    send: () => ref.read(apiProvider).send(joinTwistTournament, { tournamentID: id }),
    hasHappened: () => isNamedSoon(ref, id),
  });
  moneyHasMoved(ref);
  return outcome;
}

async function isNamedSoon(ref: Pick<Ref, 'read'>, id: string): Promise<boolean> {
  const userId = ref.read(currentUserStateNotifierProvider)?.id ?? '';
  let stop = () => {};
  const named = new Promise<boolean>((resolve, reject) => {
    stop = ref.read(twistDatabaseProvider).watchDocument(
      userPath(userId),
      (data) => {
        const { instantTournamentId, scheduledTournamentId } = FirestoreUserDoc.read(data ?? {});
        if ([instantTournamentId, scheduledTournamentId].includes(id)) resolve(true);
      },
      reject,
    );
  });
  return Promise.race([named, wait(NAMED_WITHIN_MS).then(() => false)]).finally(stop);
}
