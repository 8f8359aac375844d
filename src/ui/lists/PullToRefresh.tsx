/*
 * Turns a pull on a scroll view into a refresh. While the finger moves, `pullTo` writes the share
 * straight to the ring's style, without a render, and the release reads it back from there to
 * decide. A full pull sets `isBusy`, which takes the drag handlers away until the refresh has
 * settled, so that two never overlap.
 */
import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { classes } from '../classes.ts';
import { useDrag } from '../controls/useDrag.ts';
import css from './PullToRefresh.module.css';

interface PullToRefreshProps {
  /** Without it the view only scrolls. */
  readonly onRefresh?: (() => Promise<unknown>) | undefined;
  /** For a page that begins with a `Place`: the content may run to the screen's edges. */
  readonly toEdges?: boolean;
  readonly children: ReactNode;
  readonly className?: string;
  /** For callers that scroll it. */
  readonly view?: RefObject<HTMLDivElement | null>;
}

/** A scroll view that calls `onRefresh` when it is pulled down. */
export function PullToRefresh({ onRefresh, toEdges, children, className, view: given }: PullToRefreshProps) {
  const own = useRef<HTMLDivElement>(null);
  const view = given ?? own;
  const ring = useRef<HTMLDivElement>(null);
  const [isBusy, setIsBusy] = useState(false);
  const pullTo = (share: number, transition: string) => {
    ring.current!.style.setProperty('--pull', String(share));
    ring.current!.style.transition = transition;
  };
  useDrag(
    view,
    isBusy || !onRefresh
      ? undefined
      : {
          // A quarter of the view's width is a full pull: at 400 px wide, 100 px gives 1, and from
          // 150 px on it stays at 1.5.
          onMove: (distance) => pullTo(Math.min(1.5, distance / (view.current!.clientWidth / 4)), 'none'),
          onEnd: async () => {
            // Without a move before it, the property may be unset; its empty string becomes 0 and
            // nothing is refreshed.
            const isMeant = Number(ring.current!.style.getPropertyValue('--pull')) >= 1;
            pullTo(isMeant ? 1 : 0, '');
            if (!isMeant) return;
            setIsBusy(true);
            try {
              await onRefresh();
            } finally {
              // Runs after a failure too, or the view could not be pulled again. The ring may be
              // gone by now, if the page was left during the refresh.
              setIsBusy(false);
              if (ring.current) pullTo(0, '');
            }
          },
        },
  );
  return (
    <div className={classes(css.frame, toEdges && css.toEdges, className)}>
      <div ref={view} className={css.view} aria-busy={isBusy}>
        {children}
      </div>
      <div ref={ring} className={classes(css.ring, isBusy && css.busy)} aria-hidden="true">
        <svg viewBox="0 0 24 24" aria-hidden="true">
          <circle cx="12" cy="12" r="8" pathLength="100" />
        </svg>
      </div>
    </div>
  );
}
