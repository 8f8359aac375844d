import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import css from './Row.module.css';

interface RowProps {
  readonly picture?: ReactNode;
  readonly title: ReactNode;
  readonly text?: ReactNode;
  /** Shown at the right, such as an amount. */
  readonly end?: ReactNode;
  /** Draws a line above it. Sibling rows have one anyway; the rows of a paged list need this. */
  readonly ruled?: boolean;
  readonly className?: string;
}

/** A line of a list: who or what, and how much. Several of them are parted by rules. */
export const Row = ({ picture, title, text, end, ruled, className }: RowProps) => (
  <div className={classes(css.row, ruled && css.ruled, className)}>
    {picture}
    <div className={css.words}>
      <span className={css.title}>{title}</span>
      {text && <span className={css.text}>{text}</span>}
    </div>
    {end}
  </div>
);
