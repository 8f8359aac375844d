/*
 * Holds the board as plain values and translates it from and to FEN. `parseFen` accepts only
 * square boards and throws a `ReadError` otherwise, which `boards.ts` uses to sort out unreadable
 * ones. Moves work on the result through `pieceAt` and `withPieces`, which leave the given board
 * as it is.
 */
import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import { whole, wholeList } from '../../models/kit/kinds.ts';
import { ReadError } from '../../models/kit/ReadError.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';

export type PieceType = MemberOf<typeof PieceType>;
export const PieceType = enumeration('PieceType', {
  empty: 'empty',
  obstacle: 'obstacle',
  king: 'king',
  queen: 'queen',
  rook: 'rook',
  bishop: 'bishop',
  knight: 'knight',
  pawn: 'pawn',
});

export type PieceColor = MemberOf<typeof PieceColor>;
export const PieceColor = enumeration('PieceColor', { white: 'white', black: 'black' });

/** What stands on a cell. */
export type ChessPiece = RecordOf<typeof ChessPiece>;
export const ChessPiece = record('ChessPiece', () => ({ type: PieceType, color: PieceColor }));

/**
 * The colour has no meaning here, but the record has the field. Code that looks for pieces must
 * therefore test with `isPiece` before it looks at the colour.
 */
export const EMPTY = ChessPiece({ type: 'empty', color: 'black' });

/** Square. Row 0 is the top one, towards which pawns go. */
export type ChessBoard = RecordOf<typeof ChessBoard>;
export const ChessBoard = record('ChessBoard', () => ({
  size: whole,
  pieces: wholeList(wholeList(ChessPiece)),
}));

export type Cell = RecordOf<typeof Cell>;
export const Cell = record('Cell', () => ({ row: { ...whole, key: '$1' }, column: { ...whole, key: '$2' } }));

export const isSameCell = (a: Cell, b: Cell): boolean => a.row === b.row && a.column === b.column;

/**
 * An empty cell has no letter: `readRow` takes digits for it, and `buildFen` falls back to "1".
 */
const LETTERS: Readonly<Record<string, PieceType>> = {
  p: 'pawn',
  r: 'rook',
  n: 'knight',
  b: 'bishop',
  q: 'queen',
  k: 'king',
  o: 'obstacle',
};

/** Reads the first field of a FEN, with "o" for an obstacle. */
export function parseFen(fen: string): ChessBoard {
  const [field, ...others] = fen.split(' ');
  // A lone first field is refused, although nothing after it is used for the pieces.
  if (!others.length) throw new ReadError('Invalid FEN string');
  const rows = field!.split('/');
  // The number of rows sets the size, and `readRow` holds each row to it: "2k/1Q1/3 w" gives size
  // 3.
  const size = fen.split('/').length;
  if (rows.length !== size)
    throw new ReadError(
      `Invalid FEN string: incorrect number of rows for grid size ${size}, got ${rows.length}`,
    );
  return ChessBoard({ size, pieces: rows.map((row, index) => readRow(row, size, index + 1)) });
}

/**
 * Capitals are white and small letters black. `number` counts from 1 and serves only the messages.
 */
function readRow(row: string, size: number, number: number): readonly ChessPiece[] {
  const pieces: ChessPiece[] = [];
  for (const character of row) {
    // Tested before each character, so "33" fails here at size 3. A single digit can still
    // overshoot, as "4" does, and is caught by the check after the loop.
    if (pieces.length >= size) throw new ReadError(`Invalid FEN string: too many columns in row ${number}`);
    const letter = character.toLowerCase();
    if (letter in LETTERS)
      pieces.push(ChessPiece({ type: LETTERS[letter]!, color: character === letter ? 'black' : 'white' }));
    else if (/[1-9]/.test(character)) pieces.push(...Array<ChessPiece>(Number(character)).fill(EMPTY));
    else throw new ReadError(`Invalid FEN string: unknown character ${character}`);
  }
  if (pieces.length !== size)
    throw new ReadError(`Invalid FEN string: incorrect number of columns in row ${number}`);
  return pieces;
}

/**
 * Each empty cell becomes its own "1", so a row read from "2k" is written as "11k", which
 * `parseFen` reads as the same row. The fixed ending supplies the further field that it demands.
 */
export function buildFen({ pieces }: ChessBoard): string {
  const letterOf = ({ type, color }: ChessPiece) => {
    const letter = Object.keys(LETTERS).find((known) => LETTERS[known] === type) ?? '1';
    return color === 'white' ? letter.toUpperCase() : letter;
  };
  return `${pieces.map((row) => row.map(letterOf).join('')).join('/')} w - - 0 1`;
}

/** Undefined outside the board. */
export const pieceAt = ({ pieces }: ChessBoard, { row, column }: Cell): ChessPiece | undefined =>
  pieces[row]?.[column];

/**
 * Obstacles are no pieces, so they neither count in `countPieces` nor can be taken.
 */
export const isPiece = (piece: ChessPiece | undefined): piece is ChessPiece =>
  piece !== undefined && piece.type !== 'empty' && piece.type !== 'obstacle';

/**
 * Row by row from the top left: at size 3, place 7 is row 2, column 1.
 */
export const cellsOf = ({ size }: Pick<ChessBoard, 'size'>): readonly Cell[] =>
  Array.from({ length: size ** 2 }, (_, place) =>
    Cell({ row: Math.floor(place / size), column: place % size }),
  );

/** The white one counts too: a board with one piece left is solved. */
export const countPieces = ({ pieces }: ChessBoard): number => pieces.flat().filter(isPiece).length;

/** The board with other pieces on some cells. */
export const withPieces = (
  board: ChessBoard,
  placed: readonly (readonly [Cell, ChessPiece])[],
): ChessBoard => {
  // The rows are copied before they are written to, because the session keeps earlier boards in
  // its history. Where a cell is named twice, the later entry wins.
  const pieces = board.pieces.map((row) => [...row]);
  for (const [{ row, column }, piece] of placed) pieces[row]![column] = piece;
  return ChessBoard({ size: board.size, pieces });
};
