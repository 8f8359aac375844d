import { type FingerTouch, STEPS_PER_SECOND, type Toy, type ToyVerdict } from '../rules/toy.ts';
import { Cell, type ChessBoard, isSameCell, pieceAt } from './chessBoard.ts';
import { beginSession, capturesOf, moveTo, retry, type VeroRodurGameSession } from './session.ts';

/** Lengths are those of the board, which is 300 square. */
export interface BlitzVeroRodurState {
  readonly step: number;
  /** Undefined while no board is there. */
  readonly currentGameSession?: VeroRodurGameSession | undefined;
  readonly finished: readonly VeroRodurGameSession[];
  /** How many captures on this board have been paid: those after a retry count only when they are more. */
  readonly paidCaptures: number;
  /** On this board, and in which step. */
  readonly lastMove?: { readonly from: Cell; readonly to: Cell; readonly at: number } | undefined;
  /** The board takes no touch before this step. */
  readonly deafUntil: number;
  /** The step of the last capture, or in which the board was begun. */
  readonly progressAt: number;
  /** One board without points. The next comes only when it is asked for. */
  readonly isSingle: boolean;
}

const BOARD_SIZE = 300;
/** What clearing a board is worth, in right answers. */
const CLEARED = 10;
/** The last capture is seen before the next board comes. */
const CLEARED_STAYS_STEPS = 0.3 * STEPS_PER_SECOND;
const STUCK_AFTER_STEPS = 3 * STEPS_PER_SECOND;
/** After a touch where the piece cannot go. Drumming on the board would otherwise win as much as looking. */
export const DEAF_FOR_STEPS = 0.3 * STEPS_PER_SECOND;

/** "Next" and "Retry" lie to the right of the board, one above the other. */
export const KEYS = { left: 318, top: 192, parting: 263 };

const cellAt = ({ size }: ChessBoard, { x, y }: Pick<FingerTouch, 'x' | 'y'>): Cell =>
  Cell({ row: Math.floor((y * size) / BOARD_SIZE), column: Math.floor((x * size) / BOARD_SIZE) });

export const middleOf = ({ size }: Pick<ChessBoard, 'size'>, { row, column }: Cell) => ({
  x: ((column + 0.5) * BOARD_SIZE) / size,
  y: ((row + 0.5) * BOARD_SIZE) / size,
});

/** Where the white piece stands, also when it is the last one left. */
export const whiteCell = ({ currentGameSession, lastMove }: BlitzVeroRodurState): Cell | undefined =>
  currentGameSession?.selectedPieceLocation ?? lastMove?.to;

/** The player may go on to the next board, or begin this one again. */
export function mayLeave({
  currentGameSession: session,
  step,
  progressAt,
  isSingle,
}: BlitzVeroRodurState): boolean {
  if (!session) return false;
  if (session.state === 'gameEnded') return isSingle;
  return session.possibleMoves.length === 0 || step - progressAt >= STUCK_AFTER_STEPS;
}

function withBoard(state: BlitzVeroRodurState, next: () => string | undefined): BlitzVeroRodurState {
  const { currentGameSession: last, finished, step } = state;
  const fen = next();
  return {
    ...state,
    currentGameSession: fen === undefined ? undefined : beginSession(fen),
    finished: last ? [...finished, last] : finished,
    paidCaptures: 0,
    progressAt: step,
    lastMove: undefined,
  };
}

function begunAgain(state: BlitzVeroRodurState, session: VeroRodurGameSession): BlitzVeroRodurState {
  const currentGameSession = retry(session);
  return currentGameSession === session
    ? state
    : { ...state, currentGameSession, progressAt: state.step, lastMove: undefined };
}

function played(state: BlitzVeroRodurState, session: VeroRodurGameSession, to: Cell) {
  const { board, selectedPieceLocation: from } = session;
  if (!from || state.step < state.deafUntil) return { state };
  const after = moveTo(session, to);
  if (after === session) {
    // A thumb may rest beside the board, and many touch the piece before they touch where it shall go.
    const isRefused = pieceAt(board, to) && !isSameCell(from, to);
    return { state: isRefused ? { ...state, deafUntil: state.step + DEAF_FOR_STEPS } : state };
  }
  const captures = capturesOf(after);
  const unpaid = Math.max(0, captures - state.paidCaptures);
  const points = after.state === 'gameEnded' ? unpaid + CLEARED : unpaid;
  return {
    state: {
      ...state,
      currentGameSession: after,
      paidCaptures: state.paidCaptures + unpaid,
      lastMove: { from, to, at: state.step },
      progressAt: captures > capturesOf(session) ? state.step : state.progressAt,
    },
    verdicts: state.isSingle ? [] : Array<ToyVerdict>(points).fill('right'),
  };
}

/** One white piece takes all others, and turns into whatever it takes. `deal` gives boards from the server, as FENs. */
export const blitzVeroRodur = (
  deal: () => Iterator<string | undefined, never>,
  { isSingle = false } = {},
): Toy<string | undefined, BlitzVeroRodurState> => ({
  deal,

  start: () => ({
    step: 0,
    finished: [],
    paidCaptures: 0,
    deafUntil: 0,
    progressAt: 0,
    isSingle,
  }),

  step(before, { touches }, next) {
    const state = { ...before, step: before.step + 1 };
    const { currentGameSession: session, step, lastMove } = state;
    const isCleared = session?.state === 'gameEnded' && !isSingle;
    if (!session || (isCleared && step - lastMove!.at >= CLEARED_STAYS_STEPS))
      return { state: withBoard(state, next) };
    const touch = touches.find(({ kind }) => kind === 'down');
    if (!touch) return { state };
    if (touch.x < KEYS.left) return played(state, session, cellAt(session.board, touch));
    if (!mayLeave(state) || touch.y < KEYS.top) return { state };
    return { state: touch.y < KEYS.parting ? withBoard(state, next) : begunAgain(state, session) };
  },
});
