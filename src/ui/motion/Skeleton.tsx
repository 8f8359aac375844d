import type { CSSProperties } from 'react';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import css from './Skeleton.module.css';

/** A placeholder for content that is loading. */
export const Skeleton = ({ className, style }: { className?: string; style?: CSSProperties }) => (
  <span className={classes(surface.cut, css.skeleton, className)} style={style} aria-hidden="true" />
);
