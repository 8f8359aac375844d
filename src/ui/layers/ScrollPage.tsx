import type { ReactNode, RefObject } from 'react';
import { classes } from '../classes.ts';
import { PullToRefresh } from '../lists/PullToRefresh.tsx';
import css from './ScrollPage.module.css';

interface ScrollPageProps {
  /** Stays above what scrolls. Without it the page scrolls up to the screen's edge, its `Place` included. */
  readonly head?: ReactNode;
  /** Stays below what scrolls. */
  readonly foot?: ReactNode;
  readonly children: ReactNode;
  readonly className?: string | undefined;
  /** For what scrolls. */
  readonly contentClassName?: string | undefined;
  readonly onRefresh?: (() => Promise<unknown>) | undefined;
  /** For callers that scroll it. */
  readonly view?: RefObject<HTMLDivElement | null>;
}

/** The frame of a page: a head, a middle that scrolls, and a foot. */
export const ScrollPage = ({
  head,
  foot,
  children,
  className,
  contentClassName,
  ...scroll
}: ScrollPageProps) => (
  <main className={classes(css.page, className)}>
    {head}
    <PullToRefresh toEdges={!head} className={css.middle} {...scroll}>
      <div className={classes(css.content, contentClassName)}>{children}</div>
    </PullToRefresh>
    {foot}
  </main>
);
