/*
 * Declares the two queries that fetch Vero Rodur boards: a sequence generated from a seed and
 * limits, and a single random board. Each joins its variables, its GraphQL selection and the model
 * of its response.
 */
import { Int, query } from '../api/operationRow.ts';
import { constant } from '../models/kit/kinds.ts';
import {
  VeroRodurGameSessionResponse,
  VeroRodurGenerateBoardSequenceResponse,
} from './blitzVeroRodur/boardAnswers.ts';

/**
 * Each key of the variables is used as $key in the text, so a renamed or added one has to change
 * in both places.
 */
export const veroRodurGenerateBoardSequence = query(
  'veroRodurGenerateBoardSequence',
  {
    seed: Int,
    gridSize: Int,
    numBoards: constant(Int, 5),
    minNumObstacles: Int,
    maxNumObstacles: Int,
    minNumPieces: Int,
    maxNumPieces: Int,
    maxPerPieceIterations: constant(Int, 1000),
    maxFullBoardIterations: constant(Int, 1000),
  },
  `
    generateVeroRodurBoardSequence(opts: { seed: $seed, gridSize: $gridSize, numBoards: $numBoards, minNumObstacles: $minNumObstacles, maxNumObstacles: $maxNumObstacles, minNumPieces: $minNumPieces, maxNumPieces: $maxNumPieces, maxPerPieceIterations: $maxPerPieceIterations, maxFullBoardIterations: $maxFullBoardIterations }) {
      boards {
        seed
        boardFEN
        numObstacles
        optionMismatch
        solution { row col }
      }
    }
  `,
  VeroRodurGenerateBoardSequenceResponse,
);

/**
 * It has no variables, hence the empty object and a field without arguments.
 */
export const veroRodurGetRandomBoard = query(
  'veroRodurGetRandomBoard',
  {},
  'getRandomVeroRodurBoard { boardId boardFEN }',
  VeroRodurGameSessionResponse,
);
