import type { CSSProperties, ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import css from './Shape.module.css';
import type { Outline } from './shapes.ts';

interface ShapeProps {
  readonly of: Outline;
  /** Lies over the content instead of under it. */
  readonly over?: boolean;
  readonly className?: string | undefined;
  readonly style?: CSSProperties;
  readonly children?: ReactNode;
}

/** Draws a shape of `shapes.ts` into whatever box its content or its class gives it. */
export const Shape = ({ of, over, className, style, children }: ShapeProps) => (
  <div className={classes(css.box, className)} style={style}>
    <div className={classes(css.drawing, over && css.over)} aria-hidden="true">
      {of.map((part, order) =>
        'area' in part ? (
          <i
            // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place in the drawing.
            key={order}
            style={{
              clipPath: `polygon(${part.area})`,
              background: part.fill,
              inset: part.grow && `calc(${-part.grow} * var(--px))`,
              boxShadow: part.spills && `0 0 0 calc(8 * var(--px)) ${part.fill}`,
            }}
          />
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place in the drawing.
          <svg key={order} viewBox="0 0 100 100" preserveAspectRatio="none" aria-hidden="true">
            <path
              d={part.path}
              fill={part.fill ?? 'none'}
              stroke={part.line}
              strokeLinecap={part.cap}
              style={{ strokeWidth: `calc(${part.width ?? 0} * var(--px))` }}
            />
          </svg>
        ),
      )}
    </div>
    {children}
  </div>
);
