import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import css from './ColorClash.module.css';
import { type ColorClashPuzzle, type ColourName, colorClash, wordInPaint } from './colorClash.ts';
import { BLUE, GREEN, puddle, RED, room, YELLOW } from './drawings.ts';

const WORDS = { RED, GREEN, BLUE, YELLOW };

/** All keys look alike, so that their names have to be read. */
const ColorClash = ({ puzzle }: { puzzle: ColorClashPuzzle }) => (
  <>
    <GameField>
      <div style={{ color: puzzle.fontColor }}>
        <Drawing of={puddle} className={css.puddle} />
        <Drawing of={WORDS[puzzle.text]} label={wordInPaint(puzzle)} className={css.word} />
      </div>
    </GameField>
    <Answers>
      {puzzle.buttonText.map((name) => (
        <GameOptionButton key={name} touch={name}>
          {name}
        </GameOptionButton>
      ))}
    </Answers>
  </>
);

export default {
  rules: colorClash,
  room,
  Puzzle: ColorClash,
} satisfies PlayableGame<ColorClashPuzzle, ColourName>;
