import { expect, test } from 'vitest';
import { boardLimits } from '../src/games/blitzVeroRodur/boards.ts';
import { countPieces } from '../src/games/blitzVeroRodur/chessBoard.ts';
import { beginSession, moveTo } from '../src/games/blitzVeroRodur/session.ts';
import { dealBoard } from './chessBoards.ts';

test.each([1, 2, 3, 4])(
  '200 boards of difficulty %i can be cleared, and hold all kinds of pieces',
  (difficulty) => {
    const { minGridSize: gridSize, ...limits } = boardLimits(difficulty);
    const kinds = new Set<string>();
    const counts = { pieces: new Set<number>(), obstacles: new Set<number>() };
    for (let seed = 1; seed <= 200; seed++) {
      const { boardFEN, solution, numObstacles } = dealBoard({
        ...limits,
        seed,
        gridSize,
        maxFullBoardIterations: 1000,
      });
      const first = beginSession(boardFEN);
      for (const { type } of first.board.pieces.flat()) kinds.add(type);
      counts.pieces.add(countPieces(first.board));
      counts.obstacles.add(numObstacles);
      const last = solution.reduce((session, { row, col }) => moveTo(session, { row, column: col }), first);
      expect(last.state).toBe('gameEnded');
      expect(last.history).toHaveLength(countPieces(first.board) - 1);
    }
    for (const kind of ['king', 'queen', 'rook', 'bishop', 'knight', 'pawn']) expect(kinds).toContain(kind);
    expect([Math.min(...counts.pieces), Math.max(...counts.pieces)]).toEqual([
      limits.minNumPieces,
      limits.maxNumPieces,
    ]);
    expect([Math.min(...counts.obstacles), Math.max(...counts.obstacles)]).toEqual([
      limits.minNumObstacles,
      limits.maxNumObstacles,
    ]);
  },
);
