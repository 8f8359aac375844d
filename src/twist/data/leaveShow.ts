/*
 * Gives up the player's place in a tournament through `giveUpPlace`, with the request to send and
 * a way to see that it took effect.
 */
import { apiProvider } from '../../api/client.ts';
import type { Container } from '../../container/container.ts';
import { giveUpPlace } from '../../ticket/giveUpPlace.ts';
import { leaveTwistTournament } from '../operations.ts';
import type { TwistTournament } from '../records.ts';
import { NAMED_WITHIN_MS, readOwnId, showKey } from './joinShow.ts';

/** Leaves a show and gets the fee back. If that fails, a message says why. */
export async function leaveShow(container: Container, tournament: TwistTournament): Promise<void> {
  const id = tournament.id ?? '';
  await giveUpPlace(container, {
    action: 'leaving a live tournament',
    keptAs: `leaving live tournament ${id}`,
    send: () => container.read(apiProvider).send(leaveTwistTournament, { tournamentID: id }),
    // The place is gone once the player's document names another tournament or none in the field
    // for this kind of show.
    hasHappened: async () => (await readOwnId(container, showKey(tournament))) !== id,
    lookForMs: NAMED_WITHIN_MS,
    isOwnLine: ({ data }) => data.tournamentID === id,
  });
}
