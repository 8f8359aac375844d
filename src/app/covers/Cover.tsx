import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { platformProvider } from '../../platform/platform.ts';
import css from './Cover.module.css';

interface CoverProps {
  /** Covers the app while it is set. */
  readonly by: ReactNode;
  readonly children: ReactNode;
}

/** Covers the app without replacing it: afterwards everything is there as before, including the caret in a field. */
export function Cover({ by, children }: CoverProps) {
  const isCovered = Boolean(by);
  const cover = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const field = document.activeElement;
    if (!isCovered || !(field instanceof HTMLElement)) return;
    // A screen reader continues with the notice.
    cover.current!.focus();
    return () => field.focus({ preventScroll: true });
  }, [isCovered]);
  const container = useContainer();
  useLayoutEffect(() => {
    if (!isCovered) return;
    // Back must not close a page that is covered. An open checkout is above the cover and handles Back first.
    const leave = () => container.read(platformProvider).appLife.leave();
    return container.read(navigationProvider).coverBackKey(leave, { isBelowOthers: true });
  }, [container, isCovered]);
  return (
    <>
      <div className={css.layer} inert={isCovered}>
        {children}
      </div>
      {by && (
        <div ref={cover} className={css.layer} tabIndex={-1} data-frame>
          {by}
        </div>
      )}
    </>
  );
}
