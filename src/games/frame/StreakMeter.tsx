/*
 * Turns the streak of the current score into the height of a bar and a kite, and flashes the
 * multiplier over them. Height follows from rendering, while the flash is started by an effect
 * whenever a new score object arrives.
 */
import { memo, useLayoutEffect, useRef } from 'react';
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { NO_SCORE, type ScoreManagerState } from '../rules/score.ts';
import css from './StreakMeter.module.css';

/**
 * Over 500 ms the label fades in until 150, stays until 350 and is gone at the end.
 */
const FLASH = [{ opacity: 0 }, { opacity: 1 }, { opacity: 1 }, { opacity: 0 }].map((frame, place) => ({
  ...frame,
  offset: [0, 0.3, 0.7, 1][place]!,
}));
const FLASH_MS = 500;

/** A kite climbs with the points of the last answer, and each answer flashes what it was worth. */
export const StreakMeter = memo(({ score }: { readonly score: ScoreManagerState }) => {
  const { streak, reducedWithTimer } = score;
  const label = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    // Compared by identity: the state before the first answer must be this very object, or the
    // label would flash on mounting.
    if (score === NO_SCORE) return;
    const flash = label.current!.animate(FLASH, FLASH_MS);
    return () => flash.cancel();
  }, [score]);
  // A streak of 4 fills 0.4 of the bar and lifts the kite by 52.8 units; 10 fills it.
  const fill = { transform: `scaleY(${streak / 10})` };
  const climbed = { transform: `translateY(calc(${streak * -13.2} * var(--px)))` };
  return (
    <div className={classes(css.meter, reducedWithTimer && css.late)} aria-hidden="true">
      <div className={css.bar}>
        <i className={css.before} style={fill} />
        <i className={css.now} style={fill} />
        <svg className={css.kite} style={climbed} viewBox="0 0 48 48" aria-hidden="true">
          <path d="M24 3L45 24L24 45L3 24Z" />
          <path d="M24 7V41L41 24Z" />
          <path d="M13 26Q24 14 35 26M24 20V35" />
        </svg>
      </div>
      <span ref={label} className={css.flash}>
        <svg viewBox="-56 -56 112 112" aria-hidden="true">
          <path d="M0 -48L11 -27L34 -36L27 -12L49 0L27 12L34 36L11 27L0 48L-11 27L-34 36L-27 12L-49 0L-27 -12L-34 -36L-11 -27Z" />
        </svg>
        <b className={classes(text.inked, streak > 9 && css.wide)}>{streak}x</b>
      </span>
    </div>
  );
});
