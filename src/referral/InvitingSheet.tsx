import type { ReactNode } from 'react';
import { classes } from '../ui/classes.ts';
import text from '../ui/text/text.module.css';
import css from './InvitingSheet.module.css';

interface InvitingSheetProps {
  /** Looks over the sheet's upper edge. */
  readonly figure: ReactNode;
  readonly title: ReactNode;
  readonly plea: ReactNode;
  readonly className?: string | undefined;
  /** The ways to reach friends. */
  readonly children: ReactNode;
}

/** What stands in a sheet that asks the player to bring friends. */
export const InvitingSheet = ({ figure, title, plea, className, children }: InvitingSheetProps) => (
  <div className={classes(css.sheet, className)}>
    <div className={css.figure}>{figure}</div>
    <i className={css.handle} />
    <h2 className={classes(text.title, css.title)}>{title}</h2>
    <p className={css.plea}>{plea}</p>
    {children}
  </div>
);
