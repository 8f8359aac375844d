import type { StoredDocument } from '../../platform/documents.ts';
import type { Paise } from '../../value/paise.ts';
import { TwistLeaderboardEntry, type TwistRoundConfig } from '../records.ts';
import { lastPaidPlace, rewardForRank } from './prizes.ts';

export interface BoardRow {
  readonly userId: string;
  /** From 1. */
  readonly place: number;
  readonly points: number;
  /** When the points were reached, as microseconds of tournament time. */
  readonly updatedAt: number;
  /** What the place wins. */
  readonly prize: Paise;
  /** The prize is in the player's wallet. */
  readonly isPaid: boolean;
}

/** A round's players in the order of their places. */
export type Board = readonly BoardRow[];

export type Entry = readonly [userId: string, entry: TwistLeaderboardEntry];

/**
 * Of equal points those count more that were reached earlier. Of equals in that too the user ids decide, so that all
 * phones and the server agree.
 */
export const rankBoard = (entries: Iterable<Entry>, round: Pick<TwistRoundConfig, 'rankRewardInfo'>): Board =>
  [...entries]
    .map(([userId, { score, lastUpdated, rewardGiven }]) => ({
      userId,
      points: score ?? 0,
      updatedAt: lastUpdated,
      isPaid: rewardGiven,
    }))
    .sort((a, b) => b.points - a.points || a.updatedAt - b.updatedAt || (a.userId < b.userId ? -1 : 1))
    .map((row, index) => ({ ...row, place: index + 1, prize: rewardForRank(round, index + 1) }));

/** A player whose document cannot be read keeps the `former` entry, and the board is there for the others. */
export const readEntries = (
  documents: readonly StoredDocument[],
  former: readonly Entry[],
  report: (error: unknown) => void,
): readonly Entry[] =>
  documents.flatMap(({ id, data }): readonly Entry[] => {
    try {
      return [[id, TwistLeaderboardEntry.read(data)]];
    } catch (error) {
      report(error);
      return former.filter(([userId]) => userId === id);
    }
  });

export const rowOf = <Row extends BoardRow>(
  board: readonly Row[] | undefined,
  userId: string,
): Row | undefined => board?.find((row) => row.userId === userId);

/**
 * The points on the last place that wins something: 0 when nobody stands there, undefined in a round without prizes. The
 * player's own points are newer than their row in the board.
 */
export function scoreToBeat(
  board: Board,
  round: Pick<TwistRoundConfig, 'rankRewardInfo'>,
  own?: { readonly userId: string; readonly points: number },
): number | undefined {
  const place = lastPaidPlace(round);
  if (place === 0) return undefined;
  const points = board.map((row) => (row.userId === own?.userId ? own.points : row.points));
  return points.sort((a, b) => b - a)[place - 1] ?? 0;
}
