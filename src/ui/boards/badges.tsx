import { classes } from '../classes.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import css from './badges.module.css';

/** Says that something is done. */
export const GreenIconBadge = () => (
  <span className={css.done}>
    <Glyph name="check" />
  </span>
);

/** Asks to look here. */
export const PulsingDot = () => <i className={css.dot} />;

/** Words of which only the edge is drawn; they decorate what stands before them. */
export const OutlinedLabel = ({
  text,
  className,
}: {
  readonly text: string;
  readonly className?: string;
}) => (
  <span className={classes(css.outlined, className)} aria-hidden="true">
    {text}
  </span>
);
