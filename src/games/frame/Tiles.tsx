import type { CSSProperties, ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { useTouch } from './round.ts';
import css from './Tiles.module.css';

interface TilesProps {
  /** How many stand side by side. */
  readonly side: number;
  /** Otherwise as many as stand side by side. */
  readonly rows?: number;
  readonly children: ReactNode;
  /** Gives them their place on the field. */
  readonly className?: string | undefined;
}

/** Things to touch, in rows. They lie edge to edge, so that what looks like a gap belongs to the nearer one. */
export const Tiles = ({ side, rows = side, children, className }: TilesProps) => (
  <div
    className={classes(css.tiles, className)}
    style={{ '--side-count': side, '--row-count': rows } as CSSProperties}
  >
    {children}
  </div>
);

interface TileProps {
  /** What the game is told. */
  readonly touch: unknown;
  /** Its name for screen readers. Absent: what is written on it. */
  readonly label?: string | undefined;
  readonly children: ReactNode;
  readonly className?: string | undefined;
  readonly style?: CSSProperties;
}

/** What is drawn on it may leave an edge free. */
export function Tile({ touch, label, children, className, style }: TileProps) {
  const handlers = useTouch();
  return (
    <button
      type="button"
      aria-label={label}
      className={classes(css.tile, className)}
      style={style}
      {...handlers(touch)}
    >
      {children}
    </button>
  );
}
