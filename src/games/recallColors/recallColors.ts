import { type StateOf, state } from '../../value/states.ts';
import type { Dice } from '../rules/dice.ts';
import type { Game, PuzzleTouch } from '../rules/game.ts';
import { type Swatch, swatches } from '../rules/swatches.ts';

export type RecallColorsTile = StateOf<typeof RecallColorsTile>;
export const RecallColorsTile = state('RecallColorsTile', {
  gridColor: 'red' as Swatch,
  /** Its colour flashes up and has to be found. */
  visible: false,
  found: false,
});

export type RecallColorsState = StateOf<typeof RecallColorsState>;
export const RecallColorsState = state('RecallColorsState', {
  colorGridList: [] as readonly RecallColorsTile[],
  /** Each touch counts, right or wrong. */
  foundColorCount: 0,
  numbersToFound: 1,
  lockTap: false,
  /** Shows the colours that were not found. */
  revealCurrColorGrid: false,
});

type RecallColorsPuzzle = readonly RecallColorsTile[];

const GRIDS = [
  { side: 3, colours: 1 },
  { side: 3, colours: 2 },
  { side: 4, colours: 2 },
  { side: 4, colours: 3 },
];

function grid(dice: Dice, difficulty: number): RecallColorsPuzzle {
  const { side, colours } = GRIDS[difficulty - 1]!;
  const places = Array.from({ length: side ** 2 }, (_, place) => place);
  const coloured = dice.shuffled(places).slice(0, colours);
  const tiles = places.map((place) =>
    RecallColorsTile({ gridColor: dice.pick(swatches), visible: coloured.includes(place) }),
  );
  return dice.shuffled(tiles);
}

const LASTS_MS = 4000;
/** The first colours flash up half a second after the round opens, and on a busy phone that is noted a little late. */
const FIRST_SHOWN_AFTER_MS = 400;

/** Colours flash up, and the player touches the places where they were. A touch is a place. */
export const recallColors: Game<RecallColorsPuzzle, number> = {
  *deal(dice, difficulty) {
    for (;;) yield grid(dice, difficulty);
  },
  judge(tiles, place, _, before) {
    if (!tiles[place]!.visible || before.some(({ touch }) => touch === place)) return 'wrong';
    return before.length + 1 === tiles.filter(({ visible }) => visible).length ? 'right' : undefined;
  },
  lastsMs: (_, touches) => LASTS_MS + (touches.at(-1)?.atMs ?? 0),
  restsMs: 500,
  isSeenInMotion: true,
  firstShownAfterMs: FIRST_SHOWN_AFTER_MS,
  isOneBoard: true,
};

/** The grid after these touches. */
export function stateAfter(
  tiles: RecallColorsPuzzle,
  touches: readonly PuzzleTouch<number>[],
): RecallColorsState {
  const last = touches.at(-1);
  const found = new Set(touches.map(({ touch }) => touch));
  return RecallColorsState({
    colorGridList: tiles.map((tile, place) => RecallColorsTile({ ...tile, found: found.has(place) })),
    foundColorCount: touches.length,
    numbersToFound: tiles.filter(({ visible }) => visible).length,
    lockTap:
      last !== undefined &&
      recallColors.judge(tiles, last.touch, last.atMs, touches.slice(0, -1)) !== undefined,
    revealCurrColorGrid: last !== undefined && !tiles[last.touch]!.visible,
  });
}
