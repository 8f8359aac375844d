import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { peg, room } from './drawings.ts';
import css from './PikPick.module.css';
import { photoDrawing } from './photoDrawing.ts';
import { keyText, type Photographed, type PikPickPuzzle, pikPick } from './pikPick.ts';

const PikPick = ({ puzzle: { answer, image, options } }: { puzzle: PikPickPuzzle }) => (
  <>
    <GameField>
      <div className={css.hanging}>
        <Drawing of={photoDrawing(image)} label={keyText(answer)} />
        <Drawing of={peg} className={css.peg} />
      </div>
    </GameField>
    <Answers>
      {options.map((name) => (
        <GameOptionButton key={name} touch={name} className={css.key}>
          {keyText(name)}
        </GameOptionButton>
      ))}
    </Answers>
  </>
);

export default {
  rules: pikPick,
  room,
  Puzzle: PikPick,
} satisfies PlayableGame<PikPickPuzzle, Photographed>;
