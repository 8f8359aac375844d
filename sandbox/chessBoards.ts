import {
  buildFen,
  type Cell,
  ChessBoard,
  ChessPiece,
  cellsOf,
  EMPTY,
  isSameCell,
  type PieceType,
  pieceAt,
  withPieces,
} from '../src/games/blitzVeroRodur/chessBoard.ts';
import { possibleMoves } from '../src/games/blitzVeroRodur/chessMoves.ts';
import { createDice, type Dice } from '../src/games/rules/dice.ts';
import type { Part } from './part.ts';

interface Limits {
  readonly seed: number;
  readonly gridSize: number;
  readonly minNumObstacles: number;
  readonly maxNumObstacles: number;
  readonly minNumPieces: number;
  readonly maxNumPieces: number;
  readonly maxFullBoardIterations: number;
}

interface Puzzle {
  readonly board: ChessBoard;
  /** The white piece stands on the first cell and takes what stands on the others, one after the other. */
  readonly way: readonly Cell[];
}

const KINDS: readonly PieceType[] = ['king', 'queen', 'rook', 'bishop', 'knight', 'pawn'];
const white = (type: PieceType) => ChessPiece({ type, color: 'white' });
const black = (type: PieceType) => ChessPiece({ type, color: 'black' });

/** The board before the first capture of a puzzle: its white piece is black, and another one can take it. */
function oneCaptureEarlier(dice: Dice, { board, way }: Puzzle): Puzzle | undefined {
  const [taken] = way;
  const before = withPieces(board, [[taken!, black(pieceAt(board, taken!)!.type)]]);
  for (const kind of dice.shuffled(KINDS)) {
    for (const from of dice.shuffled(cellsOf(board))) {
      if (pieceAt(board, from)!.type !== 'empty') continue;
      const earlier = withPieces(before, [[from, white(kind)]]);
      if (possibleMoves(earlier, from).some((cell) => isSameCell(cell, taken!)))
        return { board: earlier, way: [from, ...way] };
    }
  }
  return undefined;
}

/** Works backwards from the last capture. Undefined when the board has no room for so many pieces. */
function puzzle(dice: Dice, size: number, obstacles: number, pieces: number): Puzzle | undefined {
  const [last, ...others] = dice.shuffled(cellsOf({ size }));
  const rows = Array.from({ length: size }, () => Array<ChessPiece>(size).fill(EMPTY));
  const board = withPieces(ChessBoard({ size, pieces: rows }), [
    [last!, white(dice.pick(KINDS))],
    ...others.slice(0, obstacles).map((cell) => [cell, black('obstacle')] as const),
  ]);
  let found: Puzzle | undefined = { board, way: [last!] };
  while (found && found.way.length < pieces) found = oneCaptureEarlier(dice, found);
  return found;
}

export function dealBoard({ seed, gridSize, ...limits }: Limits) {
  const dice = createDice(seed);
  const between = (least: number, most: number) => least + dice.whole(most - least + 1);
  for (let attempt = 0; attempt < limits.maxFullBoardIterations; attempt++) {
    const numObstacles = between(limits.minNumObstacles, limits.maxNumObstacles);
    const pieces = between(limits.minNumPieces, limits.maxNumPieces);
    const found = puzzle(dice, gridSize, numObstacles, pieces);
    if (!found) continue;
    const solution = found.way.slice(1).map(({ row, column }) => ({ row, col: column }));
    return { seed, boardFEN: buildFen(found.board), numObstacles, optionMismatch: false, solution };
  }
  throw new Error(`No board of ${gridSize} rows holds so many pieces`);
}

const ANY_BOARD = {
  gridSize: 4,
  minNumObstacles: 3,
  maxNumObstacles: 5,
  minNumPieces: 4,
  maxNumPieces: 8,
  maxFullBoardIterations: 1000,
};

export const boards: Part = {
  queries: {
    generateVeroRodurBoardSequence: ({ opts }: { opts: Limits & { numBoards: number } }) => ({
      boards: Array.from({ length: opts.numBoards }, (_, place) =>
        dealBoard({ ...opts, seed: opts.seed + place }),
      ),
    }),
    getRandomVeroRodurBoard(_, { world }) {
      const boardId = world.nextId('board');
      return { boardId, boardFEN: dealBoard({ ...ANY_BOARD, seed: Number(boardId) }).boardFEN };
    },
  },
};
