/*
 * Celebrates a prize: the amount on a board with a shine, a star and a crown around it, the
 * player's total below and a party behind. One scene moves all of it, since the same `part` is
 * handed to the stage and to the party and is spread on the single pieces.
 */
import { Board } from '../../ui/boards/Board.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { Party } from './Party.tsx';
import css from './PrizeFilm.module.css';
import { prizeScene } from './prizeScene.ts';
import { type ResultFilmProps, ResultStage } from './ResultStage.tsx';
import { TotalLine } from './TotalLine.tsx';
import { useScene } from './useScene.ts';

/** A prize of this round. The amount stands there from the first moment on. */
export function PrizeFilm({ own, time }: ResultFilmProps) {
  const say = useText();
  const { stage, part } = useScene(prizeScene, time);
  return (
    <ResultStage
      {...{ own, stage, part }}
      player="hold"
      words={say('twist.youWon')}
      behind={<Party part={part} />}
    >
      <div className={css.prize}>
        <Board className={css.board}>
          <span className={css.glass} aria-hidden="true">
            <i {...part('shine')} className={css.shine} />
          </span>
          <Money amount={own.prize} size="prize" className={text.green} />
        </Board>
        <span {...part('star')} className={css.star}>
          <Picture name="things/points.svg" className={css.thing} />
        </span>
        <span {...part('crown')} className={css.crown}>
          <Picture name="things/crown.svg" className={css.thing} />
        </span>
      </div>
      <TotalLine total={own.total} {...part('total')} />
    </ResultStage>
  );
}
