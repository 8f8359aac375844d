import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { microsOf } from '../micros.ts';
import type { TwistRoundConfig, TwistTournament } from '../records.ts';
import type { Board, BoardRow } from './board.ts';
import { lastPaidPlace } from './prizes.ts';
import { phasesOf } from './whereIs.ts';

export interface ResultRow extends BoardRow {
  /** How long after the start of play these points were reached. Null unless it decides between equals. */
  readonly tiedAfterMs: number | null;
}

export interface RoundResult {
  /** The players of the round, best first. */
  readonly rows: readonly ResultRow[];
  /** The last place with a prize. Null if there are fewer players. */
  readonly lastPaid: { readonly place: number; readonly isQuarter: boolean } | null;
  /** The server has given the prizes, so no points will change any more. */
  readonly isFinal: boolean;
}

/** What a player has been paid in all rounds. */
export interface Standing {
  readonly userId: string;
  readonly place: number;
  readonly total: Paise;
}

/** All that is shown of how a tournament went, in the order in which it is shown. */
export interface Results {
  readonly rounds: readonly RoundResult[];
  readonly totals: readonly Standing[];
  /** At most three. */
  readonly winners: readonly Standing[];
}

export function resultsOf(tournament: TwistTournament, boards: readonly Board[]): Results {
  const plays = phasesOf(tournament).filter(({ phase }) => phase === 'play');
  const rounds = boards.map((board, index) =>
    roundResult(board, tournament.config.rounds[index], microsOf(plays[index]?.startsAt ?? 0)),
  );
  const totals = totalsOf(boards);
  return { rounds, totals, winners: totals.slice(0, 3).filter(({ total }) => total > NO_MONEY) };
}

export const totalOf = ({ totals }: Results, userId: string): Paise =>
  totals.find((standing) => standing.userId === userId)?.total ?? NO_MONEY;

/**
 * `playedFrom` is in microseconds. Players without an answer have an earlier time: that at which the boards were
 * opened.
 */
function roundResult(board: Board, round: TwistRoundConfig | undefined, playedFrom: number): RoundResult {
  const rows = board.map((row, index) => {
    const isTied = [board[index - 1], board[index + 1]].some((next) => next?.points === row.points);
    const isDecidedByTime = isTied && row.updatedAt > playedFrom;
    return { ...row, tiedAfterMs: isDecidedByTime ? Math.trunc((row.updatedAt - playedFrom) / 1000) : null };
  });
  const place = round ? lastPaidPlace(round) : 0;
  const isReached = place > 0 && place <= board.length;
  return {
    rows,
    lastPaid: isReached ? { place, isQuarter: place * 4 === board.length } : null,
    isFinal: board.some(({ isPaid }) => isPaid) || board.every(({ prize }) => prize === NO_MONEY),
  };
}

/** Sorts players by what they have won, and equal ones by their points in all rounds. */
function totalsOf(boards: readonly Board[]): readonly Standing[] {
  const players = new Map<string, { readonly userId: string; total: Paise; points: number }>();
  for (const { userId, points, prize, isPaid } of boards.flat()) {
    const player = players.get(userId) ?? { userId, total: NO_MONEY, points: 0 };
    player.points += points;
    if (isPaid) player.total = add(player.total, prize);
    players.set(userId, player);
  }
  return [...players.values()]
    .sort((a, b) => {
      if (a.total !== b.total) return a.total < b.total ? 1 : -1;
      return b.points - a.points || (a.userId < b.userId ? -1 : 1);
    })
    .map(({ userId, total }, index) => ({ userId, place: index + 1, total }));
}
