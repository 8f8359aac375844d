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
  /** Yields puzzles without end. They do not depend on the answers, so all players in a round get the same ones. */
  deal(dice: Dice, difficulty: number): Iterator<Puzzle, never>;
  /** Judges a touch. `before`: earlier touches on this puzzle. Undefined: the answer needs more touches. */
  judge(
    puzzle: Puzzle,
    touch: Touch,
    atMs: number,
    before: readonly PuzzleTouch<Touch>[],
  ): Verdict | undefined;
  /** How long an unanswered puzzle is shown before the next one comes. Absent: until it is answered. */
  lastsMs?(puzzle: Puzzle, touches: readonly PuzzleTouch<Touch>[]): number;
  /** How long an answered puzzle stays on screen. It takes no more touches then. */
  readonly restsMs?: number;
  /**
   * All that can be touched, where one of it is right. A mistake costs time too where there are only two: every second
   * guess would be right.
   */
  keysOf?(puzzle: Puzzle): readonly Touch[];
  /** The answer depends on something that is shown in motion, so the touch that begins a practice is too early for one. */
  readonly isSeenInMotion?: boolean;
  /** What the first puzzle of a round asks is shown so late. A touch that comes sooner is no answer. */
  readonly firstShownAfterMs?: number;
  /** All puzzles are played on one board that stays, where the player may have seen the next answer before. */
  readonly isOneBoard?: boolean;
  /** The player can already see what is asked next, so touches count before the next puzzle is painted. */
  readonly isNextInSight?: boolean;
}
