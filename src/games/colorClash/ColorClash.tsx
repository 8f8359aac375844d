/*
 * Shows a colour's name painted in a colour, with a button for each possible answer. The puzzle
 * from `colorClash` settles the word, the paint and the buttons, and the component only puts them
 * into the player's language. Pressing a button gives the colour's name as the answer, not the
 * translated text.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import css from './ColorClash.module.css';
import { type ColorClashPuzzle, type ColourName, colorClash, paintOf } from './colorClash.ts';
import { puddle, room, words } from './drawings.ts';

/** All keys look alike, so that their names have to be read. */
function ColorClash({ puzzle }: { puzzle: ColorClashPuzzle }) {
  const say = useText();
  // The translated word is also the key into `words`, so each translation of a colour needs a
  // drawing under exactly that spelling.
  const word = say.plain(`games.colours.${puzzle.text}`);
  const paint = say.plain(`games.colours.${paintOf(puzzle)}`).toLowerCase();
  return (
    <>
      <GameField>
        <div style={{ color: puzzle.fontColor }}>
          <Drawing of={puddle} className={css.puddle} />
          <Drawing
            of={words[word as keyof typeof words]}
            label={say.plain('games.wordInPaint', word, paint)}
            className={css.word}
          />
        </div>
      </GameField>
      <Answers>
        {puzzle.buttonText.map((name) => (
          <GameOptionButton key={name} touch={name}>
            {say(`games.colours.${name}`)}
          </GameOptionButton>
        ))}
      </Answers>
    </>
  );
}

export default {
  rules: colorClash,
  room,
  Puzzle: ColorClash,
} satisfies PlayableGame<ColorClashPuzzle, ColourName>;
