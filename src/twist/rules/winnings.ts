import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { type Board, rowOf } from './board.ts';

/** What a player has won in each round: nothing where he has no entry, and in rounds that are not played yet. */
export const winningsOf = (boards: readonly Board[], userId: string, roundsPlayed = boards.length): Paise[] =>
  boards.map((board, index) => (index < roundsPlayed && rowOf(board, userId)?.prize) || NO_MONEY);

/** What everybody has won, most first. Of equal totals the one with more points in all rounds is higher. */
export function totalsOf(boards: readonly Board[], roundsPlayed = boards.length): ReadonlyMap<string, Paise> {
  const totals = new Map<string, Paise>();
  const points = new Map<string, number>();
  boards.forEach((board, index) => {
    for (const row of board) {
      const { userId, prize } = row;
      totals.set(userId, add(totals.get(userId) ?? NO_MONEY, index < roundsPlayed ? prize : NO_MONEY));
      points.set(userId, (points.get(userId) ?? 0) + row.points);
    }
  });
  const byPoints = (a: string, b: string) => points.get(b)! - points.get(a)! || (a < b ? -1 : 1);
  return new Map(
    [...totals].sort(([a, mine], [b, other]) => (mine === other ? byPoints(a, b) : mine < other ? 1 : -1)),
  );
}

/** The three who have won most. Nobody stands there with nothing. */
export const winnersOf = (totals: ReadonlyMap<string, Paise>): readonly (readonly [string, Paise])[] =>
  [...totals].filter(([, total]) => total > NO_MONEY).slice(0, 3);
