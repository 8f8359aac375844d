/*
 * Checks the dealt puzzles by solving the written equation again instead of trusting the
 * generator's own numbers. Each difficulty deals 1000 puzzles from a fixed seed, and workedOut
 * reduces each to its sign, true result and error.
 */
import { expect, test } from 'vitest';
import { dealPile } from '../rules/play.ts';
import { type WrongMathPuzzle, wrongMath } from './wrongMath.ts';

/** What stands on the board, worked out anew. */
function workedOut({ equation }: WrongMathPuzzle) {
  const sides = equation.split(' = ');
  // Only the side with the sum contains spaces, so "23 = 7 x 3" is turned round first. It then
  // gives result 21 and tooHigh 2.
  const [sum, shown] = sides[0]!.includes(' ') ? sides : sides.toReversed();
  const [a, sign, b] = sum!.split(' ') as [string, string, string];
  const results: Readonly<Record<string, number>> = { '+': +a + +b, '-': +a - +b, x: +a * +b, '÷': +a / +b };
  return { sign, result: results[sign]!, tooHigh: Number(shown) - results[sign]! };
}

test.each([
  [1, 10, 10],
  [2, 20, 5],
  [3, 30, 2],
  [4, 30, 1],
])(
  'at difficulty %i sums stay below %i, and a wrong result is too high by up to %i',
  (difficulty, end, most) => {
    const pile = dealPile(wrongMath, { seed: 1_700_000_000_123, difficulty });
    const puzzles = Array.from({ length: 1000 }, (_, place) => pile(place));
    const all = puzzles.map(workedOut);
    expect(puzzles.filter(({ isCorrect }, place) => isCorrect !== (all[place]!.tooHigh === 0))).toEqual([]);
    // Each error from 0 to most has to turn up, and no other. The comparator sorts by number, as
    // the default order would put 10 before 2.
    expect([...new Set(all.map(({ tooHigh }) => tooHigh))].sort((a, b) => a - b)).toEqual(
      Array.from({ length: most + 1 }, (_, tooHigh) => tooHigh),
    );
    expect(all.filter(({ result }) => result < 0 || !Number.isInteger(result))).toEqual([]);
    expect(Math.max(...all.filter(({ sign }) => sign === '+').map(({ result }) => result))).toBe(end - 1);
  },
);
