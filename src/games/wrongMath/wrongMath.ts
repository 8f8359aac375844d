/*
 * Holds the rules of a game in which the player says whether an equation is right. deal yields
 * puzzles made by equation, which takes its limits from LEVELS and its sign and operands from
 * OPERATIONS. The answers in buttonResponse are what keysOf offers and what judge compares with
 * isCorrect.
 */
import { type StateOf, state } from '../../value/states.ts';
import type { Dice } from '../rules/dice.ts';
import type { Game } from '../rules/game.ts';

export const BLUE = '#0d99ff';
export const GREEN = '#4caf50';
export const RED = '#f44336';

type KeyColour = typeof BLUE | typeof GREEN | typeof RED;

export type WrongMathPuzzle = StateOf<typeof WrongMathPuzzle>;
export const WrongMathPuzzle = state('WrongMathPuzzle', {
  /** "7 x 3 = 21" */
  equation: '',
  isCorrect: true,
  /** By the place of the keys, like what they answer. */
  buttonBackground: [BLUE, BLUE] as readonly KeyColour[],
  buttonResponse: [true, false] as readonly boolean[],
});

/**
 * The first operand of a division is the exception: it runs from 1 up to end itself.
 */
interface Level {
  /** Operands and true sums stay below it. */
  readonly end: number;
  /** By how much a wrong result is too high at most. */
  readonly mostWrong: number;
}

const LEVELS: readonly Level[] = [
  { end: 10, mostWrong: 10 },
  { end: 20, mostWrong: 5 },
  { end: 30, mostWrong: 2 },
  { end: 30, mostWrong: 1 },
];

interface Operation {
  readonly sign: string;
  readonly result: (a: number, b: number) => number;
  /** The second operand that goes with the first. */
  readonly second: (dice: Dice, a: number, end: number) => number;
  /** The least first operand. */
  readonly from?: number;
}

/**
 * For 12 it gives 1, 2, 3, 4, 6 and 12. For 0 the list is empty, which is why division starts from
 * 1.
 */
const divisorsOf = (whole: number) =>
  Array.from({ length: whole }, (_, place) => place + 1).filter((divisor) => whole % divisor === 0);

const OPERATIONS: readonly Operation[] = [
  { sign: '+', result: (a, b) => a + b, second: (dice, a, end) => dice.whole(end - a) },
  { sign: '-', result: (a, b) => a - b, second: (dice, a) => dice.whole(a + 1) },
  {
    sign: 'x',
    result: (a, b) => a * b,
    // With end 30 and a = 7, b is at most 3, so the product stays below 30. Zero is handled apart,
    // since end / 0 is no usable limit.
    second: (dice, a, end) => dice.whole(a === 0 ? end : Math.floor(end / a)),
  },
  { sign: '÷', result: (a, b) => a / b, second: (dice, a) => dice.shuffled(divisorsOf(a))[0]!, from: 1 },
];

function equation(dice: Dice, difficulty: number): WrongMathPuzzle {
  // Difficulty counts from 1 to 4. Any other number finds no level and throws here.
  const { end, mostWrong } = LEVELS[difficulty - 1]!;
  const { sign, result, second, from = 0 } = dice.pick(OPERATIONS);
  const isCorrect = dice.whole(2) === 0;
  const tooHigh = isCorrect ? 0 : dice.whole(mostWrong) + 1;
  const a = dice.whole(end) + from;
  const b = second(dice, a, end);
  // A wrong result is always too high, never too low: 7 x 3 with tooHigh 2 shows 23.
  const shown = result(a, b) + tooHigh;
  const isReversed = difficulty > 2 && dice.whole(2) === 0;
  return WrongMathPuzzle({
    equation: isReversed ? `${shown} = ${a} ${sign} ${b}` : `${a} ${sign} ${b} = ${shown}`,
    isCorrect,
    buttonBackground: difficulty > 2 ? dice.shuffled([GREEN, RED]) : [BLUE, BLUE],
    buttonResponse: difficulty > 3 ? dice.shuffled([true, false]) : [true, false],
  });
}

/** The player tells whether an equation is right. */
export const wrongMath: Game<WrongMathPuzzle, boolean> = {
  *deal(dice, difficulty) {
    for (;;) yield equation(dice, difficulty);
  },
  judge: ({ isCorrect }, answer) => (answer === isCorrect ? 'right' : 'wrong'),
  keysOf: ({ buttonResponse }) => buttonResponse,
};
