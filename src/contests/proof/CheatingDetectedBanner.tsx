import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './CheatingDetectedBanner.module.css';

/** Lies across a picture of somebody who was thrown out. */
export function CheatingDetectedBanner() {
  const say = useText();
  return (
    <p className={css.banner}>
      <b className={classes(text.mega, text.inked)}>{say('contest.proof.cheating')}</b>
    </p>
  );
}
