/*
 * Fetches chess boards from the server and hands them to a round one at a time. A difficulty
 * becomes size and piece limits, a round's seed becomes a board seed, and the answer is cached per
 * sequence after unreadable boards are dropped. The generator at the end polls that cache: it
 * yields undefined while boards are on their way and asks for the next sequence before the current
 * one runs out. A failed request is held back for a second and then made anew by whoever polls.
 */
import { apiProvider } from '../../api/client.ts';
import type { Container } from '../../container/container.ts';
import { futureFamily, provider } from '../../container/providers.ts';
import { whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { appLogger } from '../../services/log.ts';
import { wait } from '../../value/wait.ts';
import { veroRodurGenerateBoardSequence, veroRodurGetRandomBoard } from '../operations.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { parseFen } from './chessBoard.ts';

type EcbDifficultyConfig = RecordOf<typeof EcbDifficultyConfig>;
const EcbDifficultyConfig = record('EcbDifficultyConfig', () => ({
  minGridSize: whole,
  maxGridSize: whole,
  minNumObstacles: whole,
  maxNumObstacles: whole,
  minNumPieces: whole,
  maxNumPieces: whole,
}));

type Range = readonly [least: number, most: number];

/**
 * The boards are square with one fixed size per difficulty, so least and most grid size come out
 * equal. Difficulty 2 gives a 4 by 4 board with 3 to 5 obstacles and 4 to 8 pieces.
 */
const CONFIGS: Readonly<Record<number, { size: number; obstacles: Range; pieces: Range }>> = {
  1: { size: 3, obstacles: [0, 1], pieces: [3, 5] },
  2: { size: 4, obstacles: [3, 5], pieces: [4, 8] },
  3: { size: 4, obstacles: [5, 7], pieces: [6, 8] },
  4: { size: 5, obstacles: [8, 12], pieces: [8, 12] },
};

export function ecbDifficultyConfig(difficulty: number): EcbDifficultyConfig {
  const config = CONFIGS[difficulty];
  if (!config) throw new RangeError(`Invalid difficulty: ${difficulty}`);
  const { size, obstacles, pieces } = config;
  return EcbDifficultyConfig({
    minGridSize: size,
    maxGridSize: size,
    minNumObstacles: obstacles[0],
    maxNumObstacles: obstacles[1],
    minNumPieces: pieces[0],
    maxNumPieces: pieces[1],
  });
}

/** The server deals the boards, as FENs. Failures reach the caller. */
export const veroRodurRepositoryProvider = provider('veroRodurRepositoryProvider', (ref) => ({
  async boardSequence(seed: number, config: EcbDifficultyConfig): Promise<readonly string[]> {
    // The request knows a single grid size. The greatest is dropped, which loses nothing as long
    // as both are equal.
    const { minGridSize: gridSize, maxGridSize: _, ...limits } = config;
    const { boards } = await ref
      .read(apiProvider)
      .send(veroRodurGenerateBoardSequence, { seed, gridSize, ...limits });
    return boards.map(({ boardFEN }) => boardFEN);
  },

  async randomBoard(): Promise<string> {
    const { boardFEN } = await ref.read(apiProvider).send(veroRodurGetRandomBoard, {});
    appLogger.debug(`Loaded board: ${boardFEN}`);
    return boardFEN;
  },
}));

type Scope = Pick<GameRoundScope, 'seed' | 'difficulty'>;

/**
 * The request carries no count, so this has to agree with how many boards the server deals per
 * sequence.
 */
const BOARDS_IN_SEQUENCE = 5;
/** With the third board, so that nobody waits after the last. */
const FETCHES_NEXT_AT = 2;
/**
 * Without this pause a failing server would be asked again at the next poll.
 */
const ASK_AGAIN_AFTER_MS = 1000;

interface SequenceKey extends Scope {
  /** The place of the first board in the round. */
  readonly from: number;
}

/** Everybody in a round gets the same boards. Those that cannot be read are left out. */
const boardSequenceProvider = futureFamily(
  'boardSequenceProvider',
  async (ref, { seed, difficulty, from }: SequenceKey) => {
    // Seeds within the same thousand share their boards. Seed 1,700,000,000,123 at difficulty 2
    // from place 5 gives 1,700,000,000 + 2 + 5 = 1,700,000,007.
    const boardSeed = Math.floor(seed / 1000) + difficulty + from;
    // It stands before the try, so an unknown difficulty fails at once, without the pause.
    const config = ecbDifficultyConfig(difficulty);
    try {
      const boards = await ref.read(veroRodurRepositoryProvider).boardSequence(boardSeed, config);
      // One bad board is reported and skipped instead of failing the whole sequence, which may
      // therefore be shorter or even empty.
      return boards.filter((fen) => {
        try {
          parseFen(fen);
          return true;
        } catch (error) {
          reportFailure(ref, 'reading a board', error);
          return false;
        }
      });
    } catch (error) {
      // Who waits for boards asks again as soon as this has failed.
      await wait(ASK_AGAIN_AFTER_MS);
      // The error has to go on, because readBoards starts a new request only when it sees the
      // error status.
      throw error;
    }
  },
  { keepAlive: true },
);

/** Undefined while they are on their way. */
export function readBoards(container: Container, scope: Scope, from = 0): readonly string[] | undefined {
  const provider = boardSequenceProvider({ ...scope, from });
  const { data, status } = container.read(provider);
  // This drops the failed result, so that a later read asks the server again. The current call
  // still returns what it read before.
  if (status === 'error') container.invalidate(provider);
  return data;
}

/** The boards of a round one after the other, and undefined until the next is there. */
export function* boardsOf(container: Container, scope: Scope): Generator<string | undefined, never> {
  // The place moves on by the full sequence even if boards were left out, so the board seeds stay
  // the same for all players.
  for (let from = 0; ; from += BOARDS_IN_SEQUENCE) {
    let boards = readBoards(container, scope, from);
    // Each time the caller asks, the cache is read once more. An empty list is truthy and ends the
    // loop too, and then the next sequence follows.
    while (!boards) {
      yield undefined;
      boards = readBoards(container, scope, from);
    }
    for (const [index, board] of boards.entries()) {
      // Only the request matters here; its result is picked up later under the same place. With
      // fewer than three readable boards this is not reached, and the next sequence is requested
      // after the last board.
      if (index === FETCHES_NEXT_AT) readBoards(container, scope, from + BOARDS_IN_SEQUENCE);
      yield board;
    }
  }
}
