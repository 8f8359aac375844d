import type { FirestoreUserDoc, TwistTournament } from '../records.ts';
import { type Board, rowOf } from './board.ts';

/** Once a tournament has begun, its boards name everybody who is in; before, each player's own document does. */
export function isPlayer(
  { id, startsAt }: TwistTournament,
  boards: readonly Board[],
  userId: string,
  document: FirestoreUserDoc | undefined,
): boolean {
  const [first = []] = boards;
  if (startsAt !== null && first.length > 0) return rowOf(first, userId) !== undefined;
  return [document?.instantTournamentId, document?.scheduledTournamentId].includes(id);
}
