/*
 * Works out where a piece can go and what the board looks like afterwards. `possibleMoves` picks
 * one of three ways by kind: pawns, leaps to fixed cells, and slides that run until something
 * stops them. `move` then makes the new board without checking the way, so callers must choose the
 * target from `possibleMoves`, as `moveTo` does.
 */
import {
  Cell,
  type ChessBoard,
  ChessPiece,
  EMPTY,
  isPiece,
  type PieceType,
  pieceAt,
  withPieces,
} from './chessBoard.ts';

/** Rows down, columns to the right. */
type Step = readonly [number, number];

const STRAIGHT: readonly Step[] = [
  [0, 1],
  [0, -1],
  [1, 0],
  [-1, 0],
];
const DIAGONAL: readonly Step[] = [
  [1, 1],
  [1, -1],
  [-1, 1],
  [-1, -1],
];
const SLIDES: Partial<Record<PieceType, readonly Step[]>> = {
  rook: STRAIGHT,
  bishop: DIAGONAL,
  queen: [...STRAIGHT, ...DIAGONAL],
};
const LEAPS: Partial<Record<PieceType, readonly Step[]>> = {
  knight: [
    [-2, -1],
    [-2, 1],
    [2, -1],
    [2, 1],
    [-1, -2],
    [1, -2],
    [-1, 2],
    [1, 2],
  ],
  king: [
    [-1, 0],
    [1, 0],
    [0, -1],
    [0, 1],
    [-1, -1],
    [-1, 1],
    [1, -1],
    [1, 1],
  ],
};

/** Where the piece on a cell can go. It takes whatever stands there, of either colour, but no obstacle. */
export function possibleMoves(board: ChessBoard, from: Cell): readonly Cell[] {
  const type = pieceAt(board, from)?.type ?? 'empty';
  const after = ([down, right]: Step, times = 1) =>
    Cell({ row: from.row + down * times, column: from.column + right * times });
  // Off the board counts as an obstacle, so this one test both ends slides at the edge and drops
  // leaps beyond it.
  const isOpen = (cell: Cell) => (pieceAt(board, cell)?.type ?? 'obstacle') !== 'obstacle';

  // Pawns go one row up, only onto an empty cell, and take only diagonally. On row 0 they have no
  // move.
  if (type === 'pawn') {
    const ahead = after([-1, 0]);
    const beside = [after([-1, -1]), after([-1, 1])];
    return [
      ...(pieceAt(board, ahead)?.type === 'empty' ? [ahead] : []),
      ...beside.filter((cell) => isPiece(pieceAt(board, cell))),
    ];
  }
  const leaps = LEAPS[type];
  if (leaps) return leaps.map((step) => after(step)).filter(isOpen);

  const slide = (step: Step) => {
    const way: Cell[] = [];
    // A rook in column 0 with a piece in column 2 gets columns 1 and 2: the taken cell is added
    // before the slide breaks off.
    for (let cell = after(step); isOpen(cell); cell = after(step, way.length + 1)) {
      way.push(cell);
      if (isPiece(pieceAt(board, cell))) break;
    }
    return way;
  };
  // An empty cell, an obstacle or a place off the board has no slides and gives an empty list.
  return (SLIDES[type] ?? []).flatMap(slide);
}

/** A piece that takes another turns into its kind and keeps its own colour. */
export function move(board: ChessBoard, from: Cell, to: Cell): ChessBoard {
  const mover = pieceAt(board, from)!;
  const taken = pieceAt(board, to);
  // A white rook that takes a knight arrives as a white knight; onto an empty cell it arrives
  // unchanged.
  const arrives = isPiece(taken) ? ChessPiece({ type: taken.type, color: mover.color }) : mover;
  return withPieces(board, [
    [to, arrives],
    [from, EMPTY],
  ]);
}
