import type { Dice } from './dice.ts';

/** "missed" costs as much as "wrong", but the same puzzle goes on. */
export type Verdict = 'right' | 'wrong' | 'missed';

/** One touch on a puzzle. Times are milliseconds since the puzzle was shown. */
export interface PuzzleTouch<Touch> {
  readonly touch: Touch;
  readonly atMs: number;
}

/**
 * A game of puzzles and answers. It reads no clock and no chance:
 *
 *   export const parity: Game<number, 'odd' | 'even'> = {
 *     *deal(dice, difficulty) {
 *       for (;;) yield dice.whole(10 ** difficulty);
 *     },
 *     judge: (number, name) => (name === (number % 2 ? 'odd' : 'even') ? 'right' : 'wrong'),
 *   };
 */
export interface Game<Puzzle, Touch> {
  /** Never ends, and does not depend on the answers: everybody in a round gets the same puzzles. */
  deal(dice: Dice, difficulty: number): Iterator<Puzzle, never>;
  /** Undefined when the answer needs more touches. `before` are those made on this puzzle earlier. */
  judge(
    puzzle: Puzzle,
    touch: Touch,
    atMs: number,
    before: readonly PuzzleTouch<Touch>[],
  ): Verdict | undefined;
  /** When the puzzle gives way though nobody has answered it, since it was shown. Absent: it waits for ever. */
  lastsMs?(puzzle: Puzzle, touches: readonly PuzzleTouch<Touch>[]): number;
  /** How long an answered puzzle stays, and takes no more touches. */
  readonly restsMs?: number;
  /** What is asked next can be seen already, so it takes touches before it is painted anew. */
  readonly isNextInSight?: boolean;
}
