import type { FirestoreUserDoc, TwistTournament } from '../records.ts';
import { type Board, rowOf } from './board.ts';

/**
 * Before the start only the player's own document names the tournament, and some time after the end only the boards name
 * the player. In between, a board may still lack those whose entries are being written.
 */
export function isPlayer(
  { id }: TwistTournament,
  [first]: readonly Board[],
  userId: string,
  document: FirestoreUserDoc | undefined,
): boolean {
  return (
    [document?.instantTournamentId, document?.scheduledTournamentId].includes(id) ||
    rowOf(first, userId) !== undefined
  );
}
