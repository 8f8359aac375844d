import { apiProvider } from '../../api/client.ts';
import { sendOnce } from '../../api/sendOnce.ts';
import type { Container } from '../../container/container.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { leaveTwistTournament } from '../operations.ts';
import type { TwistTournament } from '../records.ts';
import { NAMED_WITHIN_MS, readOwnId, showKey } from './joinShow.ts';

/** Gives up the player's place, once, and gets the fee back. Whoever is still in reads why. */
export async function leaveShow(container: Container, tournament: TwistTournament): Promise<void> {
  const id = tournament.id ?? '';
  const say = container.read(textsProvider);
  const outcome = await sendOnce(container, {
    action: 'leaving a live tournament',
    keptAs: `leaving live tournament ${id}`,
    send: () => container.read(apiProvider).send(leaveTwistTournament, { tournamentID: id }),
    hasHappened: async () => (await readOwnId(container, showKey(tournament))) !== id,
    lookForMs: NAMED_WITHIN_MS,
    notDone: say('leaveContest.notLeft'),
    unclear: say('leaveContest.unclear'),
  });
  moneyHasMoved(container);
  if (outcome.kind !== 'done') showMessage(container, outcome.reason);
}
