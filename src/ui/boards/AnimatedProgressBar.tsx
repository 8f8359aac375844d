/*
 * Draws a bar by shifting its filling sideways instead of changing its width, so the browser need
 * not lay out the page again while it moves. A label turns the decoration into a progress bar for
 * screen readers.
 */
import type { CSSProperties } from 'react';
import { classes } from '../classes.ts';
import css from './AnimatedProgressBar.module.css';
import surface from './surfaces.module.css';

interface AnimatedProgressBarProps {
  /** From 0 to 1. Changes are animated. */
  readonly fraction: number;
  readonly durationMs?: number;
  /** A CSS timing function. */
  readonly curve?: string;
  readonly color?: string;
  /** What it measures, for a screen reader. Without it the bar only decorates. */
  readonly label?: string;
  readonly className?: string;
}

export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { fraction, durationMs = 5000, curve = 'linear', color, label, className } = props;
  // Values outside the range are cut off: 1.2 is drawn as 1. At 0.75 the filling is shifted by
  // -25% of its own width.
  const filled = Math.min(1, Math.max(0, fraction));
  // Without a label there is nothing to spread, so the element gets no role.
  const meter = label && {
    role: 'progressbar' as const,
    'aria-label': label,
    'aria-valuenow': Math.round(filled * 100),
  };
  return (
    <div {...meter} className={classes(surface.well, css.bar, className)}>
      <div className={css.track}>
        <i
          style={
            {
              '--color': color,
              transform: `translateX(${(filled - 1) * 100}%)`,
              transition: `transform ${durationMs}ms ${curve}`,
            } as CSSProperties
          }
        />
      </div>
    </div>
  );
}
