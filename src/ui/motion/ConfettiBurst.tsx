import { classes } from '../classes.ts';
import { Picture } from '../pictures/Picture.tsx';
import css from './ConfettiBurst.module.css';

interface ConfettiBurstProps {
  readonly repeats?: boolean;
  /** After one burst; never when it repeats. */
  readonly onFinished?: () => void;
}

export const ConfettiBurst = ({ repeats, onFinished }: ConfettiBurstProps) => (
  <div className={classes(css.burst, repeats && css.repeating)} onAnimationEnd={onFinished}>
    <Picture name="svgs/confetti.svg" className={css.picture} />
  </div>
);
