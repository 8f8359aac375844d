import type { ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import css from './StagePage.module.css';

interface StagePageProps {
  readonly title?: ReactNode;
  /** Beside the way back. */
  readonly start?: ReactNode;
  /** In the middle of the head, instead of a title. */
  readonly head?: ReactNode;
  /** At the right end of the head. */
  readonly end?: ReactNode;
  readonly children: ReactNode;
  /** Of what stands on the stage. */
  readonly className?: string;
}

/** The studio of the live show. It is the same on every page, so that only boards seem to come and go. */
export const StagePage = ({ title, start, head, end, children, className }: StagePageProps) => (
  <main className={css.page}>
    <Place name="places/stage.webp" fade={0} className={css.place} />
    <header className={css.head}>
      <div className={css.start}>
        <AppBackButton />
        {start}
      </div>
      {head ?? <h1 className={classes(text.title, text.inked, css.title)}>{title}</h1>}
      <div className={css.end}>{end}</div>
    </header>
    <div className={classes(css.content, className)}>{children}</div>
  </main>
);
