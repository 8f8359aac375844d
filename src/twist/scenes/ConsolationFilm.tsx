/*
 * Shows a player without a prize in this round a shrugging figure, their total and a word of hope.
 * `useScene` turns the scene and its time into the props that are spread on each named part.
 */
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './ConsolationFilm.module.css';
import { consolationScene } from './consolationScene.ts';
import { type ResultFilmProps, ResultStage } from './ResultStage.tsx';
import { TotalLine } from './TotalLine.tsx';
import { useScene } from './useScene.ts';

/**
 * `own.isLast` picks both texts, so they have to be changed as a pair: after the last round
 * nothing may promise a next one.
 */
export function ConsolationFilm({ own, time }: ResultFilmProps) {
  const say = useText();
  const { stage, part } = useScene(consolationScene, time);
  return (
    <ResultStage
      {...{ own, stage, part }}
      player="shrug"
      words={say(own.isLast ? 'twist.practiseFree' : 'twist.nextIsYours')}
    >
      <TotalLine total={own.total} {...part('total')} />
      <p {...part('hope')} className={classes(text.head, text.inked, css.hope)}>
        {say(own.isLast ? 'twist.moreTournaments' : 'twist.moreChances')}
      </p>
    </ResultStage>
  );
}
