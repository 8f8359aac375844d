/*
 * Draws the number of seconds that it is given beside a picture. It has no timer of its own, so
 * the caller has to render it with each new number.
 */
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import over from './overRound.module.css';
import css from './PracticeCountdown.module.css';

/** Counts down to the player's show. */
export function PracticeCountdown({ seconds }: { readonly seconds: number }) {
  // Used for the label of the timer, which goes on at 0 when the number itself is gone. The number
  // has the seconds as its key, so each one is a new element.
  const say = useText();
  return (
    <div className={over.round} role="timer" aria-label={say.plain('practice.callsYou', seconds)}>
      <Picture name="people/run.svg" className={over.player} />
      <span className={css.place} aria-hidden="true">
        {seconds > 0 && (
          <b key={seconds} className={classes(text.stroked, css.number)}>
            {seconds}
          </b>
        )}
      </span>
    </div>
  );
}
