/*
 * Draws one puzzle as an equation in chalk on a blackboard, with a yes and a no key below it. The
 * puzzle comes from the rules in wrongMath.ts. Text and colour of a key are looked up by the same
 * place in buttonResponse and buttonBackground, so both lists must be equally long. A key hands on
 * its boolean as touch, the same value that judge compares with isCorrect.
 */
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { chalk } from './chalk.ts';
import { blackboard, room } from './drawings.ts';
import css from './WrongMath.module.css';
import { BLUE, GREEN, RED, type WrongMathPuzzle, wrongMath } from './wrongMath.ts';

/**
 * Blue is the plain look of css.key and adds no class. A new KeyColour needs its own entry here.
 */
const KEYS = { [BLUE]: undefined, [GREEN]: css.green, [RED]: surface.red };

/** In the harder rounds the colours of the keys mean nothing, so their words stand large. */
function WrongMath({ puzzle }: { puzzle: WrongMathPuzzle }) {
  const say = useText();
  return (
    <>
      <GameField>
        <Drawing of={blackboard} className={css.board} />
        <Drawing of={chalk(puzzle.equation)} label={puzzle.equation} className={css.chalk} />
      </GameField>
      <Answers>
        {puzzle.buttonResponse.map((answer, place) => (
          <GameOptionButton
            key={String(answer)}
            touch={answer}
            className={classes(css.key, KEYS[puzzle.buttonBackground[place]!])}
          >
            {say(answer ? 'kit.yes' : 'kit.no')}
          </GameOptionButton>
        ))}
      </Answers>
    </>
  );
}

export default {
  rules: wrongMath,
  room,
  Puzzle: WrongMath,
  hidesVerdictFromHand: true,
} satisfies PlayableGame<WrongMathPuzzle, boolean>;
