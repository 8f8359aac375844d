/*
 * Shows the photograph of a puzzle, hung on a peg, above one button for each name in its options.
 * A button's touch is the name itself, which the rules compare with the answer.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { peg, room } from './drawings.ts';
import css from './PikPick.module.css';
import { photoDrawing } from './photoDrawing.ts';
import { type Photographed, type PikPickPuzzle, pikPick } from './pikPick.ts';

/**
 * The drawing needs `image`, which also tells the photograph, as in "skull_4"; the texts need the
 * bare name. Names can serve as keys because the rules deal no name twice.
 */
function PikPick({ puzzle: { answer, image, options } }: { puzzle: PikPickPuzzle }) {
  const say = useText();
  return (
    <>
      <GameField>
        <div className={css.hanging}>
          <Drawing of={photoDrawing(image)} label={say.plain(`games.photos.${answer}`)} />
          <Drawing of={peg} className={css.peg} />
        </div>
      </GameField>
      <Answers>
        {options.map((name) => (
          <GameOptionButton key={name} touch={name} className={css.key}>
            {say(`games.photos.${name}`)}
          </GameOptionButton>
        ))}
      </Answers>
    </>
  );
}

export default {
  rules: pikPick,
  room,
  Puzzle: PikPick,
} satisfies PlayableGame<PikPickPuzzle, Photographed>;
