/*
 * Deals endless stacks with a random count and variant, and judges a touch by comparing it with
 * the count.
 */
import type { Game } from '../rules/game.ts';
import { type StackKey, VARIANTS } from './stacks.ts';

export interface CubyCountyPuzzle {
  readonly count: number;
  readonly image: StackKey;
  /** What the keys say. */
  readonly options: readonly number[];
}

const COUNTS = [6, 7, 8, 9, 10, 11, 12];
const KEYS = 4;

/** The player counts cubes. A touch is a number. */
export const cubyCounty: Game<CubyCountyPuzzle, number> = {
  *deal(dice, difficulty) {
    // Difficulty 1 offers 6 to 9 and difficulty 4 offers 9 to 12, the last full window of COUNTS.
    const options = COUNTS.slice(difficulty - 1, difficulty - 1 + KEYS);
    for (;;) {
      const count = dice.pick(options);
      yield { count, image: `${count}_cube/${dice.whole(VARIANTS) + 1}`, options };
    }
  },
  judge: ({ count }, answer) => (answer === count ? 'right' : 'wrong'),
  keysOf: ({ options }) => options,
};
