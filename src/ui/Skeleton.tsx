import type { CSSProperties } from 'react';
import { classes } from './classes.ts';
import css from './Skeleton.module.css';
import surface from './surfaces.module.css';

/** Stands where content will be, in its size. */
export const Skeleton = ({ className, style }: { className?: string; style?: CSSProperties }) => (
  <span className={classes(surface.cut, css.skeleton, className)} style={style} aria-hidden="true" />
);
