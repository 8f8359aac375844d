import type { ReactNode } from 'react';
import { classes } from '../ui/classes.ts';
import { Picture } from '../ui/Picture.tsx';
import surface from '../ui/surfaces.module.css';
import css from './ShrugScene.module.css';

/** The player has no idea what went wrong either. Let into the top of a board; `children` stand in the sky. */
export const ShrugScene = ({ children }: { children?: ReactNode }) => (
  <div className={classes(surface.inset, css.scene)}>
    <Picture name="places/roofs.svg" className={css.place} />
    <Picture name="people/shrug_bust.svg" className={css.player} />
    {children && <div className={css.sky}>{children}</div>}
  </div>
);
