/*
 * Shows a square of domes in one colour, one of them in another shade, and lets the player touch
 * it. Each tile carries its place as the answer, and `judge` compares that with `oddPlace`, so the
 * tiles must be counted as the rules count them, from 0.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { GameField } from '../frame/GameField.tsx';
import { Tile, Tiles } from '../frame/Tiles.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { colourOf } from '../rules/swatches.ts';
import { dome, room, tray } from './drawings.ts';
import css from './WhatTheColor.module.css';
import { type WhatTheColorPuzzle, whatTheColor } from './whatTheColor.ts';

function WhatTheColor({ puzzle }: { puzzle: WhatTheColorPuzzle }) {
  const say = useText();
  return (
    <GameField>
      <Drawing of={tray} className={css.tray} />
      <Tiles side={puzzle.side} className={css.domes}>
        {Array.from({ length: puzzle.side ** 2 }, (_, place) => {
          // At difficulty 1 the side is 2: places 0 to 3, of which one takes `oddShade`. The label
          // and the colour both use this value, so they cannot disagree.
          const shade = place === puzzle.oddPlace ? puzzle.oddShade : puzzle.shade;
          return (
            <Tile
              // biome-ignore lint/suspicious/noArrayIndexKey: a dome is its place.
              key={place}
              touch={place}
              label={`${say.plain(`games.swatches.${puzzle.swatch}`)} ${shade}`}
              className={css.dome}
              style={{ color: colourOf(puzzle.swatch, shade) }}
            >
              <Drawing of={dome} />
            </Tile>
          );
        })}
      </Tiles>
    </GameField>
  );
}

export default {
  rules: whatTheColor,
  room,
  Puzzle: WhatTheColor,
} satisfies PlayableGame<WhatTheColorPuzzle, number>;
