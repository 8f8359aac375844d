import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './SwipeHint.module.css';

/** A hand that pulls to the left. `className` gives its place. */
export const SwipeHint = ({ className }: { readonly className?: string | undefined }) => (
  <Picture name="twist_tournaments/swipe.svg" className={classes(css.hint, className)} />
);
