/*
 * Draws the grid of numbers and the number sought, and exports them with the rules and the room as
 * a playable game. The view keeps no state of its own: it follows from the puzzle in its props,
 * and each tile hands its number on as the touch that the rules judge.
 */
import { type CSSProperties, memo } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { GameField } from '../frame/GameField.tsx';
import { Tile, Tiles } from '../frame/Tiles.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { room } from './drawings.ts';
import css from './NumberFinder.module.css';
import {
  blockColours,
  type NumberFinderPuzzle,
  type NumberFinderTile,
  numberFinder,
} from './numberFinder.ts';

/**
 * Picked by the index of a tile's `gridColor` in `blockColours`, so both lists must keep the same
 * order.
 */
const BLOCKS = [css.blue, css.green, css.amber];

interface NumberTileProps {
  /**
   * `memo` compares this by reference, so the rules must hand over the same object for a tile that
   * has not changed. A fresh copy of each tile would render the whole grid after each find.
   */
  readonly tile: NumberFinderTile;
  /** How far it lies from the corner in which a sweep begins. */
  readonly steps: number;
}

/** Memoised: only the tile of the found number changes. */
const NumberTile = memo(({ tile: { number, visible, gridColor }, steps }: NumberTileProps) => (
  <Tile
    touch={number}
    label={visible ? String(number) : '?'}
    className={classes(css.tile, BLOCKS[blockColours.indexOf(gridColor)], !visible && css.down)}
    style={{ '--steps': steps } as CSSProperties}
  >
    <span key={number} className={css.fresh}>
      <span className={classes(surface.key, css.plate, css.front)}>
        <span className={classes(surface.face, text.inked)}>{number}</span>
      </span>
      <span className={classes(surface.key, css.plate, css.back)}>
        <span className={surface.face}>?</span>
      </span>
    </span>
  </Tile>
));

function NumberFinder({ puzzle }: { puzzle: NumberFinderPuzzle }) {
  const say = useText();
  const { numberGridList: tiles, currentSearchingNumber: sought } = puzzle;
  // The number of tiles must be a square: 25 give a side of 5. There the tile at place 7 lies in
  // column 2 of row 1, which makes 3 steps.
  const side = Math.sqrt(tiles.length);
  return (
    <GameField>
      <Tiles side={side} className={css.board}>
        {tiles.map((tile, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a tile keeps its place.
          <NumberTile key={place} tile={tile} steps={(place % side) + Math.floor(place / side)} />
        ))}
      </Tiles>
      <p className={classes(text.head, text.inked, css.sought)}>
        {say('games.findNumber')} <b className={classes(text.stroked, sought > 99 && css.long)}>{sought}</b>
      </p>
    </GameField>
  );
}

/**
 * `satisfies` checks the parts against each other, with numbers as touches, and keeps their exact
 * types.
 */
export default {
  rules: numberFinder,
  room,
  Puzzle: NumberFinder,
} satisfies PlayableGame<NumberFinderPuzzle, number>;
