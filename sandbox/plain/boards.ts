import type { Part } from '../part.ts';

interface Limits {
  readonly seed: number;
  readonly gridSize: number;
  readonly numBoards: number;
  readonly minNumObstacles: number;
  readonly minNumPieces: number;
  readonly maxNumPieces: number;
}

/**
 * The pieces stand side by side along a line that winds through all cells, row by row to and fro. Every kind used
 * here captures the cell beside it, so walking along the line clears the board.
 */
function board({ seed, gridSize, minNumObstacles, minNumPieces, maxNumPieces }: Limits) {
  const line = Array.from({ length: gridSize ** 2 }, (_, place) => {
    const row = Math.floor(place / gridSize);
    return { row, col: row % 2 ? gridSize - 1 - (place % gridSize) : place % gridSize };
  });
  const pieces = minNumPieces + (seed % (maxNumPieces - minNumPieces + 1));
  const start = seed % (line.length - pieces + 1);
  const path = line.slice(start, start + pieces);
  const obstacles = [...line.slice(0, start), ...line.slice(start + pieces)].slice(0, minNumObstacles);

  const cells = Array.from({ length: gridSize }, () => Array<string>(gridSize).fill('1'));
  const put = ({ row, col }: { row: number; col: number }, piece: string) =>
    cells[row]?.splice(col, 1, piece);
  for (const [place, cell] of path.entries()) put(cell, place ? 'rqk'.charAt((seed + place) % 3) : 'R');
  for (const cell of obstacles) put(cell, 'o');
  return {
    seed,
    boardFEN: `${cells.map((row) => row.join('')).join('/')} w - - 0 1`,
    numObstacles: obstacles.length,
    optionMismatch: false,
    solution: path.slice(1),
  };
}

export const boards: Part = {
  queries: {
    generateVeroRodurBoardSequence: ({ opts }: { opts: Limits }) => ({
      boards: Array.from({ length: opts.numBoards }, (_, place) =>
        board({ ...opts, seed: opts.seed + place }),
      ),
    }),
    getRandomVeroRodurBoard: () => ({ boardId: '1', boardFEN: '1q1/R1r/1k1 w - - 0 1' }),
  },
};
