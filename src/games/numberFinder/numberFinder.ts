import { type StateOf, state } from '../../value/states.ts';
import type { Game } from '../rules/game.ts';

/** The colours of the blocks of numbers, in turn. */
export const blockColours = ['#2196f3', '#4caf50', '#ffa602'] as const;

type BlockColour = (typeof blockColours)[number];

export type NumberFinderTile = StateOf<typeof NumberFinderTile>;
export const NumberFinderTile = state('NumberFinderTile', {
  gridColor: blockColours[0] as BlockColour,
  number: 1,
  /** Otherwise it lies face down. */
  visible: true,
});

export type NumberFinderPuzzle = StateOf<typeof NumberFinderPuzzle>;
export const NumberFinderPuzzle = state('NumberFinderPuzzle', {
  numberGridList: [] as readonly NumberFinderTile[],
  currentSearchingNumber: 1,
});

const SIDES = [3, 4, 5, 5];

/**
 * The player finds the numbers from low to high. A found one makes room for one of the next block, and the rest of the
 * grid stays as it is. In the hardest rounds a block lies face down until the one before it is found. A touch is a number.
 */
export const numberFinder: Game<NumberFinderPuzzle, number> = {
  *deal(dice, difficulty) {
    const size = SIDES[difficulty - 1]! ** 2;
    const tile = (number: number, visible = true) =>
      NumberFinderTile({
        number,
        visible,
        gridColor: blockColours[Math.floor((number - 1) / size) % blockColours.length]!,
      });
    const turnedUp = (one: NumberFinderTile) => (one.visible ? one : tile(one.number));
    const placed = new Set<number>();
    let tiles = dice.shuffled(Array.from({ length: size }, (_, place) => tile(place + 1)));

    for (let sought = 1; ; sought++) {
      yield NumberFinderPuzzle({ numberGridList: tiles, currentSearchingNumber: sought });
      const lastOfBlock = Math.ceil(sought / size) * size;
      let number: number;
      do number = lastOfBlock + dice.whole(size) + 1;
      while (placed.has(number));
      placed.add(number);
      tiles = tiles.map((one) => (one.number === sought ? tile(number, difficulty < 4) : one));
      if (sought === lastOfBlock) tiles = tiles.map(turnedUp);
    }
  },
  // The same number is still sought after a wrong touch.
  judge: ({ currentSearchingNumber }, number) => (number === currentSearchingNumber ? 'right' : 'missed'),
  isOneBoard: true,
  isNextInSight: true,
};
