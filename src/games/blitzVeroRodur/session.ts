import { enumeration } from '../../models/kit/enumeration.ts';
import { list, maybe, or, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { copy } from '../../value/value.ts';
import {
  Cell,
  ChessBoard,
  cellsOf,
  countPieces,
  isPiece,
  isSameCell,
  parseFen,
  pieceAt,
} from './chessBoard.ts';
import { move, possibleMoves } from './chessMoves.ts';

const GameState = enumeration('GameState', {
  justLoaded: 'justLoaded',
  waitingForNextMove: 'waitingForNextMove',
  executingMove: 'executingMove',
  gameEnded: 'gameEnded',
});

/** The play on one board. */
export type VeroRodurGameSession = RecordOf<typeof VeroRodurGameSession>;
export const VeroRodurGameSession = record('VeroRodurGameSession', () => ({
  state: GameState,
  board: ChessBoard,
  /** Where the white piece stands. */
  selectedPieceLocation: maybe(Cell),
  possibleMoves: list(Cell),
  /** The boards before each move, oldest first. */
  history: list(ChessBoard),
  initialFEN: text,
  retriesRemaining: or(whole, 10),
}));

export const beginSession = (fen: string): VeroRodurGameSession =>
  withSelection(VeroRodurGameSession({ state: 'justLoaded', board: parseFen(fen), initialFEN: fen }));

/** The white piece is always selected, so that one touch is one move. */
function withSelection(session: VeroRodurGameSession): VeroRodurGameSession {
  const { board } = session;
  const white = cellsOf(board).findLast((cell) => {
    const piece = pieceAt(board, cell);
    return isPiece(piece) && piece.color === 'white';
  });
  if (!white || countPieces(board) === 1) return session;
  return copy(session, {
    state: 'waitingForNextMove',
    selectedPieceLocation: white,
    possibleMoves: possibleMoves(board, white),
  });
}

/** The session itself when the white piece cannot go there. */
export function moveTo(session: VeroRodurGameSession, to: Cell): VeroRodurGameSession {
  const { board, selectedPieceLocation: from, history } = session;
  if (!from || !session.possibleMoves.some((cell) => isSameCell(cell, to))) return session;
  const after = move(board, from, to);
  return withSelection(
    copy(session, {
      state: countPieces(after) === 1 ? 'gameEnded' : 'waitingForNextMove',
      board: after,
      selectedPieceLocation: null,
      possibleMoves: [],
      history: [...history, board],
    }),
  );
}

/** Begins the board again, as often as there are retries left. */
export const retry = (session: VeroRodurGameSession): VeroRodurGameSession =>
  session.retriesRemaining < 1
    ? session
    : copy(beginSession(session.initialFEN), { retriesRemaining: session.retriesRemaining - 1 });

/** How many pieces have been taken since the board was begun. */
export const capturesOf = ({ board, history }: VeroRodurGameSession): number =>
  countPieces(history[0] ?? board) - countPieces(board);
