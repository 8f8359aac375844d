import type { ReactNode } from 'react';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import segments from './segments.module.css';

interface SegmentsProps {
  /** For a screen reader: what is chosen here. */
  readonly label: string;
  readonly className?: string | undefined;
  readonly children: ReactNode;
}

/** Holds a few choices side by side. */
export const Segments = ({ label, className, children }: SegmentsProps) => (
  <div role="radiogroup" aria-label={label} className={classes(surface.well, segments.segments, className)}>
    {children}
  </div>
);
