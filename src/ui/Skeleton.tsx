import type { CSSProperties } from 'react';
import { classes } from './classes.ts';
import css from './Skeleton.module.css';

/** Stands where content will be, in its size. */
export const Skeleton = ({ className, style }: { className?: string; style?: CSSProperties }) => (
  <span className={classes(css.skeleton, className)} style={style} aria-hidden="true" />
);
