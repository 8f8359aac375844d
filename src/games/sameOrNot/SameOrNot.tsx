/*
 * Shows two hanging pictures and two buttons, with which the player says whether the pictures are
 * the same. The puzzle comes in finished, and nothing here decides what is right: a button just
 * carries `true` or `false`, which `judge` compares with `isSame`.
 */
import type { CSSProperties } from 'react';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Answers, GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { pairDrawing } from '../pairs/pairDrawing.ts';
import { type PairKey, pairLabel } from '../pairs/pairs.ts';
import { cord, room } from './drawings.ts';
import css from './SameOrNot.module.css';
import { type SameOrNotPuzzle, sameOrNot } from './sameOrNot.ts';

/**
 * Only the picture gets a label, in plain text; the cord is decoration.
 */
function Hanging({ picture }: { picture: PairKey }) {
  const say = useText();
  return (
    <div className={css.hanging}>
      <Drawing of={cord} />
      <Drawing of={pairDrawing(picture)} label={pairLabel(say.plain, picture)} />
    </div>
  );
}

function SameOrNot({ puzzle }: { puzzle: SameOrNotPuzzle }) {
  const say = useText();
  // `--size` hands the scale to the style sheet, 0.6 at difficulty 3. The cast is needed because
  // CSSProperties knows no custom properties.
  return (
    <>
      <GameField>
        <div className={css.wall} style={{ '--size': puzzle.size } as CSSProperties}>
          <Hanging picture={puzzle.left} />
          <Hanging picture={puzzle.right} />
        </div>
      </GameField>
      <Answers>
        <GameOptionButton touch={true}>{say('games.same')}</GameOptionButton>
        <GameOptionButton touch={false}>{say('games.different')}</GameOptionButton>
      </Answers>
    </>
  );
}

/**
 * `satisfies` checks that the rules and the component agree on the puzzle and on a boolean answer.
 */
export default {
  rules: sameOrNot,
  room,
  Puzzle: SameOrNot,
} satisfies PlayableGame<SameOrNotPuzzle, boolean>;
