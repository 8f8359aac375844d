import type { CSSProperties, ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { useTouch } from './round.ts';
import css from './Tiles.module.css';

interface TilesProps {
  /** How many tiles a row has. */
  readonly side: number;
  /** Absent: as many rows as columns. */
  readonly rows?: number;
  readonly children: ReactNode;
  /** Positions the tiles on the field. */
  readonly className?: string | undefined;
}

/** Things to touch, in rows. They touch each other, so that a tap on a visible gap hits the nearer tile. */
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

/** A tile. All of it can be touched, also where nothing is drawn. */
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
