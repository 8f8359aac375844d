import type { ReactNode } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './ShrugScene.module.css';

/**
 * A picture of a shrugging player for the top of a board, on pages that tell of a failure. `children` are drawn in the
 * sky.
 */
export const ShrugScene = ({ children }: { children?: ReactNode }) => (
  <div className={classes(surface.inset, css.scene)}>
    <Picture name="places/roofs.svg" className={css.place} />
    <Picture name="people/shrug_bust.svg" className={css.player} />
    {children && <div className={css.sky}>{children}</div>}
  </div>
);
