import { type PairKey, pairNames, pairVariants } from '../pairs/pairs.ts';
import type { Game } from '../rules/game.ts';

export interface SameOrNotPuzzle {
  readonly left: PairKey;
  readonly right: PairKey;
  readonly isSame: boolean;
  /** The harder the round, the smaller they hang. */
  readonly size: number;
}

const SIZES = [1, 0.8, 0.6, 0.5];

/** The player compares two pictures of one thing. A touch says whether they are the same. */
export const sameOrNot: Game<SameOrNotPuzzle, boolean> = {
  *deal(dice, difficulty) {
    const size = SIZES[difficulty - 1]!;
    for (;;) {
      const [name] = dice.shuffled(pairNames) as [(typeof pairNames)[number]];
      const isSame = dice.whole(2) === 0;
      const [first, second] = dice.shuffled(pairVariants);
      yield { left: `${name}_${first!}`, right: `${name}_${isSame ? first! : second!}`, isSame, size };
    }
  },
  judge: ({ isSame }, answer) => (answer === isSame ? 'right' : 'wrong'),
  keysOf: () => [true, false],
};
