/*
 * Deals puzzles of six games at all four difficulties and has each game judge whatever can be
 * touched on them, expecting a single 'right' per puzzle. The games differ in what a touch is, so
 * each row brings a function that lists the touches from the puzzle itself.
 */
import { expect, test } from 'vitest';
import { cubyCounty } from './cubyCounty/cubyCounty.ts';
import { findTheFraud } from './findTheFraud/findTheFraud.ts';
import { pikPick } from './pikPick/pikPick.ts';
import type { Game } from './rules/game.ts';
import { dealPile } from './rules/play.ts';
import { sameOrNot } from './sameOrNot/sameOrNot.ts';
import { whatTheColor } from './whatTheColor/whatTheColor.ts';
import { wrongMath } from './wrongMath/wrongMath.ts';

/** A game, and all that can be touched on one of its puzzles. */
const row = <Puzzle, Touch>(
  name: string,
  game: Game<Puzzle, Touch>,
  touchesOf: (puzzle: Puzzle) => readonly Touch[],
) => [name, game, touchesOf] as unknown as [string, Game<unknown, unknown>, (puzzle: unknown) => unknown[]];

/**
 * Counts from 0: places(3) is 0, 1, 2. It lists the touches of a grid as well as the places in a
 * pile.
 */
const places = (count: number) => Array.from({ length: count }, (_, place) => place);

test.each([
  row('whatTheColor', whatTheColor, ({ side }) => places(side ** 2)),
  row('cubyCounty', cubyCounty, ({ options }) => options),
  row('sameOrNot', sameOrNot, () => [true, false]),
  row('findTheFraud', findTheFraud, ({ tiles }) => places(tiles.length)),
  row('pikPick', pikPick, ({ options }) => options),
  row('wrongMath', wrongMath, ({ buttonResponse }) => buttonResponse),
])('of all that can be touched in %s, one is right', (_, game, touchesOf) => {
  for (const difficulty of [1, 2, 3, 4]) {
    const pile = dealPile(game, { seed: 1_700_000_000_123, difficulty });
    for (const puzzle of places(1000).map(pile)) {
      const verdicts = touchesOf(puzzle).map((touch) => game.judge(puzzle, touch, 0, []));
      // Two equal options would both be judged right, so a repeated answer fails here just as a
      // missing one does.
      expect(verdicts.filter((verdict) => verdict === 'right')).toHaveLength(1);
    }
  }
});
