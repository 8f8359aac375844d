import type { Dice } from '../rules/dice.ts';
import type { Game } from '../rules/game.ts';
import { type Shade, type Swatch, swatches } from '../rules/swatches.ts';

/** A square of domes in one shade, but for the odd one. */
export interface WhatTheColorPuzzle {
  readonly side: number;
  readonly swatch: Swatch;
  readonly shade: Shade;
  readonly oddShade: Shade;
  readonly oddPlace: number;
}

const GROUPS: readonly (readonly Shade[])[] = [
  [800, 600, 300, 100],
  [900, 700, 400, 200, 50],
];

/** How many of the other shades may be the odd one, the nearest first. */
const ODD_SHADES: readonly ((shades: number) => number)[] = [
  (shades) => shades - 1,
  (shades) => Math.floor(shades / 2) - 1,
  () => 2,
  () => 1,
];

function domes(dice: Dice, difficulty: number): WhatTheColorPuzzle {
  const swatch = dice.pick(swatches);
  const group = dice.pick(GROUPS);
  const shade = dice.pick(group);
  const others = group
    .filter((other) => other !== shade)
    .sort((a, b) => Math.abs(a - shade) - Math.abs(b - shade));
  const oddShade = others[dice.whole(ODD_SHADES[difficulty - 1]!(group.length))]!;
  const side = difficulty + 1;
  // The last place never holds the odd one.
  return { side, swatch, shade, oddShade, oddPlace: dice.whole(side ** 2 - 1) };
}

/** The player finds the dome of another shade. A touch is its place. */
export const whatTheColor: Game<WhatTheColorPuzzle, number> = {
  *deal(dice, difficulty) {
    for (;;) yield domes(dice, difficulty);
  },
  judge: ({ oddPlace }, place) => (place === oddPlace ? 'right' : 'wrong'),
  keysOf: ({ side }) => Array.from({ length: side ** 2 }, (_, place) => place),
};
