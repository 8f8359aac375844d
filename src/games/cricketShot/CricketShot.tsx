/*
 * Puts one ball on the field with a single key to swing at it. Batsman, ball and result get the
 * same puzzle and each read the answer from the round, so nothing is passed between them. The key
 * sends the same touch each time; the verdict depends on when it comes.
 */
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import { GameField } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import { useRoundPlay } from '../frame/round.ts';
import type { PlayableGame } from '../PlayableGame.ts';
import { Ball } from './Ball.tsx';
import { Batsman } from './Batsman.tsx';
import css from './CricketShot.module.css';
import { type CricketShotState, cricketShot } from './cricketShot.ts';
import { room } from './drawings.ts';
import { SwingResult } from './SwingResult.tsx';

/** A ball comes from the left, and is hit while it is within the reach of the bat. */
function CricketShot({ puzzle }: { puzzle: CricketShotState }) {
  const say = useText();
  // A missed swing is an answer too, so the prompt goes away after it as well.
  const hasSwung = useRoundPlay(({ answer }) => answer !== undefined);
  return (
    <>
      <GameField>
        <Batsman ball={puzzle} />
        <Ball ball={puzzle} />
        <SwingResult ball={puzzle} />
        <p className={classes(surface.cut, css.start, hasSwung && css.gone)}>{say('games.touchSwing')}</p>
      </GameField>
      <GameOptionButton touch="swing" className={css.swing}>
        <span className={css.pulse}>{say('games.swing')}</span>
      </GameOptionButton>
    </>
  );
}

export default {
  rules: cricketShot,
  room,
  Puzzle: CricketShot,
} satisfies PlayableGame<CricketShotState, 'swing'>;
