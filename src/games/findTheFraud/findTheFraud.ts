import { type PairKey, pairNames } from '../pairs/pairs.ts';
import type { Dice } from '../rules/dice.ts';
import type { Game } from '../rules/game.ts';

export interface FindTheFraudPuzzle {
  readonly oddIndex: number;
  readonly tiles: readonly PairKey[];
}

const TILES = [4, 6, 9, 12];

function lineUp(dice: Dice, count: number): FindTheFraudPuzzle {
  const name = dice.pick(pairNames);
  const draw = () => `${name}_${dice.whole(4) + 1}` as PairKey;
  const common = draw();
  let odd: PairKey;
  do odd = draw();
  while (odd === common);
  // The last place never holds the odd one.
  const oddIndex = dice.whole(count - 1);
  return {
    oddIndex,
    tiles: Array.from({ length: count }, (_, place) => (place === oddIndex ? odd : common)),
  };
}

/** The player finds the picture that differs from all others. A touch is its place. */
export const findTheFraud: Game<FindTheFraudPuzzle, number> = {
  *deal(dice, difficulty) {
    for (;;) yield lineUp(dice, TILES[difficulty - 1]!);
  },
  judge: ({ oddIndex }, place) => (place === oddIndex ? 'right' : 'wrong'),
  keysOf: ({ tiles }) => [...tiles.keys()],
};
