import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './TapHint.module.css';

/** A hand that taps. Its finger touches the upper left part of the place that `className` gives it. */
export const TapHint = ({ className }: { readonly className?: string }) => (
  <span className={classes(css.hint, className)} aria-hidden="true">
    <i className={css.ring} />
    <Picture name="show/tap.svg" className={css.hand} />
  </span>
);
