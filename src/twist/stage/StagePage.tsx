import type { ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import text from '../../ui/text/text.module.css';
import css from './StagePage.module.css';
import { StagePlace } from './StagePlace.tsx';

interface StagePageProps {
  readonly title?: ReactNode;
  /** Beside the way back. */
  readonly start?: ReactNode;
  /** In the middle of the head, instead of a title. */
  readonly head?: ReactNode;
  /** At the right end of the head. */
  readonly end?: ReactNode;
  readonly children: ReactNode;
  /** Between the studio and what stands in it. */
  readonly behind?: ReactNode;
  /** Lies over what stands on the stage, and under the head. */
  readonly over?: ReactNode;
  /** Of what stands on the stage. */
  readonly className?: string;
}

/** The studio of the live show. It is the same on every page, so that only boards seem to come and go. */
export const StagePage = ({ title, start, head, end, behind, children, over, className }: StagePageProps) => (
  <main className={css.page}>
    <StagePlace />
    {behind}
    <header className={css.head}>
      <div className={css.start}>
        <AppBackButton />
        {start}
      </div>
      {head ?? <h1 className={classes(text.title, text.inked, css.title)}>{title}</h1>}
      <div className={css.end}>{end}</div>
    </header>
    <div className={classes(css.content, className)}>{children}</div>
    {over}
  </main>
);
