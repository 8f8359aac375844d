import type { ReactNode } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import css from './field.module.css';
import { useTouch } from './round.ts';

interface GameOptionButtonProps {
  /** What the game is told. */
  readonly touch: unknown;
  readonly children: ReactNode;
  readonly className?: string | undefined;
}

/** A key that answers a puzzle. It takes any number of touches as fast as they come. */
export function GameOptionButton({ touch, children, className }: GameOptionButtonProps) {
  const handlers = useTouch();
  return (
    <button type="button" className={classes(surface.key, css.key, className)} {...handlers(touch)}>
      <span className={surface.face}>{children}</span>
    </button>
  );
}
