import { classes } from '../classes.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import css from './badges.module.css';

export const GreenIconBadge = () => (
  <span className={css.done}>
    <Glyph name="check" />
  </span>
);

/** Draws attention to what it stands on. */
export const PulsingDot = () => <i className={css.dot} />;

/** A decorative text of which only the outline is drawn. */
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
