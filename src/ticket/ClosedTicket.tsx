import type { ReactNode } from 'react';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import css from './ClosedTicket.module.css';

/** What the drawer shows when nobody can join any more. */
export const ClosedTicket = ({ children }: { readonly children: ReactNode }) => (
  <div className={css.closed}>{children}</div>
);

/** Why nobody can join any more. Stands where the key to join or pay was, for a finger that taps on. */
export const WhyClosed = ({ children }: { readonly children: ReactNode }) => (
  <p className={classes(surface.cut, css.reason)} role="status">
    {children}
  </p>
);
