/*
 * Supplies the boards of a game as endless generators that can be asked in each frame. A round's
 * boards come in sequences whose seeds follow from the round, while random boards are fetched
 * singly. Both pass through `readable`, which drops what `parseFen` refuses, and then through
 * `inTurn`, which polls the container and deals one board per call. A failed request is
 * invalidated on the next poll and so asked for again.
 */
import { apiProvider } from '../../api/client.ts';
import type { AsyncValue } from '../../container/async.ts';
import type { Container } from '../../container/container.ts';
import { futureFamily, type Provider, provider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import { whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { wait } from '../../value/wait.ts';
import { veroRodurGenerateBoardSequence, veroRodurGetRandomBoard } from '../operations.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { parseFen } from './chessBoard.ts';

type VeroRodurBoardLimits = RecordOf<typeof VeroRodurBoardLimits>;
const VeroRodurBoardLimits = record('VeroRodurBoardLimits', () => ({
  minGridSize: whole,
  maxGridSize: whole,
  minNumObstacles: whole,
  maxNumObstacles: whole,
  minNumPieces: whole,
  maxNumPieces: whole,
}));

type Range = readonly [least: number, most: number];

const CONFIGS: Readonly<Record<number, { size: number; obstacles: Range; pieces: Range }>> = {
  1: { size: 3, obstacles: [0, 1], pieces: [3, 5] },
  2: { size: 4, obstacles: [3, 5], pieces: [4, 8] },
  3: { size: 4, obstacles: [5, 7], pieces: [6, 8] },
  4: { size: 5, obstacles: [8, 12], pieces: [8, 12] },
};

/**
 * The grid gets the same least and most size, as `boardSequence` sends only one of them.
 * Difficulty 2 gives size 4, 3 to 5 obstacles and 4 to 8 pieces. A difficulty without a row throws
 * before a request is made.
 */
export function boardLimits(difficulty: number): VeroRodurBoardLimits {
  const config = CONFIGS[difficulty];
  if (!config) throw new RangeError(`Invalid difficulty: ${difficulty}`);
  const { size, obstacles, pieces } = config;
  return VeroRodurBoardLimits({
    minGridSize: size,
    maxGridSize: size,
    minNumObstacles: obstacles[0],
    maxNumObstacles: obstacles[1],
    minNumPieces: pieces[0],
    maxNumPieces: pieces[1],
  });
}

/** The server deals the boards, as FENs, and knows the game as Vero Rodur. Failures reach the caller. */
export const veroRodurRepositoryProvider = provider('veroRodurRepositoryProvider', (ref) => ({
  async boardSequence(seed: number, config: VeroRodurBoardLimits): Promise<readonly string[]> {
    // The least size goes out as `gridSize` and the greatest is dropped; the other limits keep
    // their names.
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

const ASK_AGAIN_AFTER_MS = 1000;

/** Leaves out what cannot be read. A failure comes late: who waits for boards asks again as soon as it is there. */
async function readable(ref: Ref, fetched: Promise<readonly string[]>): Promise<readonly string[]> {
  // `inTurn` may poll in every frame, so without this pause a lasting failure would cause a new
  // request almost every frame. The error is thrown on afterwards, so that `readBoards` still sees
  // it.
  const boards = await fetched.catch(async (error) => {
    await wait(ASK_AGAIN_AFTER_MS);
    throw error;
  });
  // The parsed board is thrown away: parsing here only ensures that `beginSession` can read the
  // FEN later. One bad board costs only itself, so a list may come out shorter than it was sent,
  // or empty.
  return boards.filter((fen) => {
    try {
      parseFen(fen);
      return true;
    } catch (error) {
      reportFailure(ref, 'reading a board', error);
      return false;
    }
  });
}

const BOARDS_IN_SEQUENCE = 5;

/** Everybody in a round gets the same. `sequence` counts those of the round. */
const boardSequenceProvider = futureFamily(
  'boardSequenceProvider',
  (ref, { seed, difficulty, sequence }: Scope & { readonly sequence: number }) => {
    // The step is always five, even when some boards were unreadable. A seed of 1_700_000_000_123
    // ms with difficulty 2 gives 1_700_000_002 for sequence 0 and 1_700_000_007 for sequence 1.
    const boardSeed = Math.floor(seed / 1000) + difficulty + sequence * BOARDS_IN_SEQUENCE;
    const repository = ref.read(veroRodurRepositoryProvider);
    return readable(ref, repository.boardSequence(boardSeed, boardLimits(difficulty)));
  },
  { keepAlive: true },
);

/**
 * The loader does not use its arguments; they tell one request from another. The single board is
 * wrapped in a list so that `inTurn` can treat both sources alike.
 */
const randomBoardProvider = futureFamily(
  'randomBoardProvider',
  (ref, _: { readonly openedAtMs: number; readonly sequence: number }) =>
    readable(
      ref,
      ref
        .read(veroRodurRepositoryProvider)
        .randomBoard()
        .then((board) => [board]),
    ),
  { keepAlive: true },
);

/** Undefined while they are on their way. */
function readBoards(
  container: Container,
  provider: Provider<AsyncValue<readonly string[]>>,
): readonly string[] | undefined {
  const { data, status } = container.read(provider);
  // Invalidating clears the failure, so that a later read loads again instead of meeting the same
  // error for good.
  if (status === 'error') container.invalidate(provider);
  return data;
}

/** With the third board, so that nobody waits after the last. */
const FETCHES_NEXT_AT = 2;

/** One board after the other, and undefined until the next is there. */
function* inTurn(
  read: (sequence: number) => readonly string[] | undefined,
): Generator<string | undefined, never> {
  for (let sequence = 0; ; sequence++) {
    let boards = read(sequence);
    // Only a missing list waits here. An empty one passes, deals nothing, and the loop goes on to
    // the next sequence.
    while (!boards) {
      yield undefined;
      boards = read(sequence);
    }
    for (const [index, board] of boards.entries()) {
      // The result is ignored, as the read only starts the loading; the outer loop reads the same
      // sequence again later. Lists with fewer than three boards, such as the random ones, never
      // get here.
      if (index === FETCHES_NEXT_AT) read(sequence + 1);
      yield board;
    }
  }
}

const readSequence = (container: Container, scope: Scope, sequence: number) =>
  readBoards(container, boardSequenceProvider({ ...scope, sequence }));

/** Asks for the first boards of a round. */
export function prepareBoards(container: Container, scope: Scope): void {
  readSequence(container, scope, 0);
}

/**
 * A generator runs nothing until its first `next()`, so calling this sends no request yet.
 * `prepareBoards` is there to start the loading earlier.
 */
export const boardsOf = (container: Container, scope: Scope): Generator<string | undefined, never> =>
  inTurn((sequence) => readSequence(container, scope, sequence));

export function randomBoards(container: Container): Generator<string | undefined, never> {
  // Taken once per call, so all boards of this generator share it and only `sequence` tells them
  // apart.
  const openedAtMs = performance.now();
  return inTurn((sequence) => readBoards(container, randomBoardProvider({ openedAtMs, sequence })));
}
