import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import css from './badges.module.css';
import { Shape } from './Shape.tsx';
import { labelTag } from './shapes.ts';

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

/** Lays a tag under its content. */
export const PaintedFrame = ({ children }: { readonly children: ReactNode }) => (
  <Shape of={labelTag} className={css.frame}>
    {children}
  </Shape>
);
