/*
 * Lays the pictures out as a wall of tiles, in which a touch is the tile's place in the list. The
 * rules compare that place with the odd one's, so tiles have to be rendered in the order they were
 * dealt.
 */
import type { CSSProperties } from 'react';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { GameField } from '../frame/GameField.tsx';
import { Tile, Tiles } from '../frame/Tiles.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { pairDrawing } from '../pairs/pairDrawing.ts';
import { pairLabel } from '../pairs/pairs.ts';
import { room } from './drawings.ts';
import css from './FindTheFraud.module.css';
import { type FindTheFraudPuzzle, findTheFraud } from './findTheFraud.ts';

function FindTheFraud({ puzzle: { tiles } }: { puzzle: FindTheFraudPuzzle }) {
  const say = useText();
  // Gives 2 by 2 for 4 tiles, 3 by 2 for 6, 3 by 3 for 9 and 4 by 3 for 12. A count that rows
  // doesn't divide would make side a fraction.
  const rows = tiles.length > 6 ? 3 : 2;
  const side = tiles.length / rows;
  return (
    <GameField>
      <div className={css.wall} style={{ '--share': side / rows } as CSSProperties}>
        <Tiles side={side} rows={rows} className={css.lineUp}>
          {tiles.map((picture, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place.
            <Tile key={place} touch={place} label={pairLabel(say.plain, picture)} className={css.tile}>
              <Drawing of={pairDrawing(picture)} />
            </Tile>
          ))}
        </Tiles>
      </div>
    </GameField>
  );
}

export default {
  rules: findTheFraud,
  room,
  Puzzle: FindTheFraud,
  hidesVerdictFromHand: true,
} satisfies PlayableGame<FindTheFraudPuzzle, number>;
