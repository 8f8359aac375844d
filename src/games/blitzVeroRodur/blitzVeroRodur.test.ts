/*
 * Tests the chess puzzle from the bottom up: reading and writing boards, the moves of each piece,
 * and then whole rounds with their points, retries and deaf time. The rounds go through the real
 * rules: a generator deals the boards, cells and keys are turned into positions on the field, and
 * the verdicts and score are compared. The last test lets two simulated players compete, to show
 * that looking at the board pays more than touching it at random.
 */
import { expect, test } from 'vitest';
import { dealBoard } from '../../../sandbox/chessBoards.ts';
import { ReadError } from '../../models/kit/ReadError.ts';
import { playSteps, playToy } from '../../testing/playToy.ts';
import { createDice } from '../rules/dice.ts';
import { STEPS_PER_SECOND } from '../rules/toy.ts';
import { type BlitzVeroRodurState, blitzVeroRodur, KEYS, mayLeave, middleOf } from './blitzVeroRodur.ts';
import { boardLimits } from './boards.ts';
import { buildFen, type Cell, cellsOf, isPiece, parseFen, pieceAt } from './chessBoard.ts';
import { move, possibleMoves } from './chessMoves.ts';

const at = (row: number, column: number) => ({ row, column }) as Cell;
/**
 * Row and column as two digits, in the order found. The tests compare the whole text, so the order
 * of the moves counts too.
 */
const cells = (found: readonly Cell[]) => found.map(({ row, column }) => `${row}${column}`).join(' ');

test('a board is read and written', () => {
  const board = parseFen('3/3/3 w - - 0 1');
  expect(board.pieces.flat().every(({ type }) => type === 'empty')).toBe(true);
  expect(buildFen(parseFen('1qO/R1r/pkn w - - 0 1'))).toBe('1qO/R1r/pkn w - - 0 1');
});

// The rows in the messages count from 1, unlike those of a cell.
test.each([
  ['3/3/3', 'Invalid FEN string'],
  ['4/3/3 w', 'Invalid FEN string: incorrect number of columns in row 1'],
  ['3/2/3 w', 'Invalid FEN string: incorrect number of columns in row 2'],
  ['3/3p/3 w', 'Invalid FEN string: too many columns in row 2'],
  ['3/3/2x w', 'Invalid FEN string: unknown character x'],
  ['3/3 w/3', 'Invalid FEN string: incorrect number of rows for grid size 3, got 2'],
])('"%s" is no board', (fen, message) => expect(() => parseFen(fen)).toThrow(new ReadError(message)));

// Upper case is white, lower case black, o a rock and a digit that many empty cells. In the first
// case the rook may go left to 10, down to 21 and up to take on 01, while the rock closes 12.
test.each([
  ['a rook stops before a rock and goes up to a piece', '1p1/1Ro/3', at(1, 1), '10 21 01'],
  ['a bishop goes along the diagonals', 'p1o/1B1/3', at(1, 1), '22 20 00'],
  ['a queen does both', '1o1/oQ1/p2', at(1, 1), '12 21 22 20 02 00'],
  ['a knight leaps over rocks, not onto them', '1o1o/oooo/1N2/4', at(2, 1), '00 02 33'],
  ['a king goes one step', 'ooo/oKo/3', at(1, 1), '21 20 22'],
  ['a pawn takes sideways and goes straight on', 'p1o/1P1/3', at(1, 1), '01 00'],
  ['a pawn does not take straight on', '1p1/1P1/3', at(1, 1), ''],
  ['a pawn on the last row stays', '1P1/3/3', at(0, 1), ''],
])('%s', (_, rows, from, open) => {
  expect(cells(possibleMoves(parseFen(`${rows} w`), from))).toBe(open);
});

test('who takes a piece turns into its kind', () => {
  const after = move(parseFen('n2/1P1/3 w'), at(1, 1), at(0, 0));
  // Empty cells are written one by one, so a row of three becomes 111 although 3 can be read as
  // well.
  expect(buildFen(after)).toBe('N11/111/111 w - - 0 1');
  expect(cells(possibleMoves(after, at(0, 0)))).toBe('21 12');
});

/**
 * The two keys lie one above the other, and these points are 20 to either side of the line between
 * them.
 */
const NEXT = { x: KEYS.left + 40, y: KEYS.parting - 20 };
const RETRY = { x: KEYS.left + 40, y: KEYS.parting + 20 };

/**
 * It begins with undefined, as if the first board were still on its way, and goes on with
 * undefined after the last, because the rules expect a supply that does not end.
 */
const dealing = (boards: readonly string[]) =>
  function* (): Generator<string | undefined, never> {
    yield undefined;
    yield* boards.map((rows) => `${rows} w - - 0 1`);
    for (;;) yield undefined;
  };

/** All boards have the size of the first. The touches come so slowly that a board may be left before each. */
function play(boards: readonly string[], touches: readonly (Cell | typeof NEXT)[]) {
  const everyMs = 3500;
  const { size } = parseFen(`${boards[0]} w`);
  // Keys are given as points and cells as row and column, so having an x tells them apart. The
  // first touch comes after 3.5 s, and the round lasts one more pause after the last.
  const hand = touches.map((touch, index) => ({
    atMs: (index + 1) * everyMs,
    touch: { kind: 'down' as const, finger: 1, ...('x' in touch ? touch : middleOf({ size }, touch)) },
  }));
  return playToy<BlitzVeroRodurState>(blitzVeroRodur(dealing(boards)), {
    hand,
    lastsMs: (touches.length + 1) * everyMs,
    answerTimeMs: 3000,
  });
}

/**
 * The white rook stands at 00. It can take 01, 02 and 03 along the row and then 23 down the
 * column.
 */
const ROW = 'Rrrr/4/3r/r3';

// The numbers are answers, then points. In the retry case three captures pay, the same three pay
// nothing after the retry, and the one at 23 is the fourth answer.
test.each([
  ['a capture is worth one answer', [ROW], [at(0, 1)], 1, 1],
  ['the last capture after a pause is worth eleven', ['Rr1/3/3'], [at(0, 1)], 11, 84],
  ['a move without a capture is worth nothing', [ROW], [at(1, 0)], 0, 0],
  [
    'after a retry only further captures count',
    [ROW],
    [at(0, 1), at(0, 2), at(0, 3), RETRY, at(0, 1), at(0, 2), at(0, 3), at(2, 3)],
    4,
    4,
  ],
  ['the next board can be taken', ['Pr1/3/3', 'Rr1/2r/3'], [NEXT, at(0, 1)], 1, 1],
])('%s', (_, boards, touches, answers, points) => {
  const { verdicts, score } = play(boards, touches);
  expect(verdicts).toEqual(Array(answers).fill('right'));
  expect(score).toBe(points);
});

test('a board can be begun anew ten times', () => {
  // The pawn is blocked by the piece ahead, so only the retries change anything. Twelve touches
  // are two more than allowed, and the count must stop at 0.
  const { state } = play(['1p1/1P1/3'], Array(12).fill(RETRY));
  expect(state.currentGameSession!.retriesRemaining).toBe(0);
});

// The expected numbers are the right answers when the second touch follows after 280 and after 320
// ms. Only a touch on a cell out of the rook's reach, such as 11, makes the board miss the earlier
// one.
test.each([
  ['is deaf for 300 ms after a touch where the piece cannot go', at(1, 1), [0, 1]],
  ['hears the touch after one on the piece itself', at(0, 0), [1, 1]],
  ['hears the touch after one beside it', at(1, -1), [1, 1]],
])('the board %s', (_, first, rights) => {
  const rightsAfter = (gapMs: number) => {
    // The second touch takes the piece at 01, so a single verdict shows that it was heard.
    const hand = [first, at(0, 1)].map((cell, place) => ({
      atMs: 100 + place * gapMs,
      touch: { kind: 'down' as const, finger: 1, ...middleOf({ size: 4 }, cell) },
    }));
    return playToy(blitzVeroRodur(dealing([ROW])), { hand, lastsMs: 1000 }).verdicts.length;
  };
  expect([280, 320].map(rightsAfter)).toEqual(rights);
});

type Player = (state: BlitzVeroRodurState, step: number) => Cell | typeof NEXT | undefined;

const DECIDES_EVERY_STEPS = 0.9 * STEPS_PER_SECOND;

/** Takes whatever can be taken, and leaves a board where nothing can. */
const looking: Player = (state, step) => {
  const { currentGameSession: session } = state;
  if (!session || step % DECIDES_EVERY_STEPS > 0) return undefined;
  const { board, possibleMoves } = session;
  // A capture comes first, then leaving, and a plain move only while leaving is not yet allowed.
  // With no move at all this is undefined, and nothing is touched.
  return (
    possibleMoves.find((cell) => isPiece(pieceAt(board, cell))) ?? (mayLeave(state) ? NEXT : possibleMoves[0])
  );
};

/** Touches any cell, and "Next" each second. */
function drumming(everySteps: number): Player {
  // Seeded with the rhythm, so each run of the test touches the same cells.
  const dice = createDice(everySteps);
  return ({ currentGameSession: session }, step) => {
    if (!session || step % everySteps > 0) return undefined;
    // Just one beat in each second falls into its first everySteps steps. With a beat every 4
    // steps, that is the one at 0 to 3, which goes to the key, and the others go to random cells.
    return step % STEPS_PER_SECOND < everySteps ? NEXT : dice.pick(cellsOf(session.board));
  };
}

test.each([1, 2, 3, 4])('at difficulty %i drumming on the board wins less than looking', (difficulty) => {
  const { minGridSize: gridSize, ...limits } = boardLimits(difficulty);
  // Both players get the same 200 boards, dealt from the seeds 0 to 199.
  const boards = Array.from(
    { length: 200 },
    (_, seed) => dealBoard({ ...limits, seed, gridSize, maxFullBoardIterations: 1000 }).boardFEN,
  );
  const play = (player: Player) =>
    playSteps(blitzVeroRodur(dealing(boards)), { steps: 180 * STEPS_PER_SECOND }, (state, step) => {
      const touched = player(state, step);
      if (!touched) return undefined;
      // The session is there, since both players touch nothing without one.
      const place = 'x' in touched ? touched : middleOf(state.currentGameSession!.board, touched);
      return { touches: [{ kind: 'down', finger: 1, ...place }] };
    }).score;
  for (const everySteps of [1, 4, 19])
    expect(play(drumming(everySteps)), `every ${everySteps} steps`).toBeLessThan(play(looking));
});
