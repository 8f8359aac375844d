import type { ComponentPropsWithRef } from 'react';
import { classes } from '../classes.ts';
import surface from './surfaces.module.css';

type BoardProps = Omit<ComponentPropsWithRef<'section'>, 'className'> & {
  readonly className?: string;
  readonly kind?: 'lift' | 'live' | 'yours';
  /** Space on all sides of the content. */
  readonly roomy?: boolean;
};

/** The panel that content lies on, with two cut corners. */
export const Board = ({ kind, roomy, className, ...rest }: BoardProps) => (
  <section
    className={classes(surface.board, kind && surface[kind], roomy && surface.roomy, className)}
    {...rest}
  />
);
