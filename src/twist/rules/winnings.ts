import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { type Board, rowOf } from './board.ts';

/** What a player has won in each round: nothing where he has no entry, and in rounds that are not played yet. */
export const winningsOf = (boards: readonly Board[], userId: string, roundsPlayed = boards.length): Paise[] =>
  boards.map((board, index) => (index < roundsPlayed && rowOf(board, userId)?.prize) || NO_MONEY);

/** What everybody has won, most first. */
export function totalsOf(boards: readonly Board[], roundsPlayed = boards.length): ReadonlyMap<string, Paise> {
  const totals = new Map<string, Paise>();
  boards.forEach((board, index) => {
    for (const { userId, prize } of board)
      totals.set(userId, add(totals.get(userId) ?? NO_MONEY, index < roundsPlayed ? prize : NO_MONEY));
  });
  return new Map(
    [...totals].sort(([a, mine], [b, other]) => (mine === other ? (a < b ? -1 : 1) : mine < other ? 1 : -1)),
  );
}
