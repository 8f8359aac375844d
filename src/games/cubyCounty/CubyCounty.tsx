/*
 * Shows a stack of cubes beside one key for each possible count. The picture is drawn from the
 * puzzle's image key, and a key's touch is its number, which the rules compare with the count.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import css from './CubyCounty.module.css';
import { type CubyCountyPuzzle, cubyCounty } from './cubyCounty.ts';
import { room } from './drawings.ts';
import { stackDrawing } from './stackDrawing.ts';
import { heightsOf } from './stacks.ts';

/**
 * The label lists column heights, such as "3, 1, 1, 1" for 6_cube/1, so that a listener has to add
 * them up too.
 */
function CubyCounty({ puzzle }: { puzzle: CubyCountyPuzzle }) {
  const say = useText();
  return (
    <>
      <GameField>
        <Drawing
          of={stackDrawing(puzzle.image)}
          label={say.plain('games.columns', heightsOf(puzzle.image))}
          className={css.stack}
        />
      </GameField>
      <Answers>
        {puzzle.options.map((count) => (
          <GameOptionButton key={count} touch={count} className={css.key}>
            {count}
          </GameOptionButton>
        ))}
      </Answers>
    </>
  );
}

export default {
  rules: cubyCounty,
  room,
  Puzzle: CubyCounty,
} satisfies PlayableGame<CubyCountyPuzzle, number>;
