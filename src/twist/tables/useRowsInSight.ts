import { type RefObject, useLayoutEffect, useState } from 'react';

/** What a table shows before it is measured. */
const AT_FIRST: readonly [first: number, last: number] = [1, 9];

/** The first and the last row that can be seen, from 1. `share`: of the content's height that a row takes. */
export function useRowsInSight(
  view: RefObject<HTMLElement | null>,
  share: number,
): readonly [first: number, last: number] {
  const [seen, setSeen] = useState(AT_FIRST);
  useLayoutEffect(() => {
    const element = view.current!;
    const look = () => {
      const { scrollTop, clientHeight, scrollHeight } = element;
      const row = element.firstElementChild!.clientHeight * share || scrollHeight;
      const first = Math.floor(scrollTop / row) + 1;
      const last = Math.ceil((scrollTop + clientHeight) / row);
      setSeen((former) => (former[0] === first && former[1] === last ? former : [first, last]));
    };
    const observer = new ResizeObserver(look);
    observer.observe(element);
    element.addEventListener('scroll', look, { passive: true });
    look();
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', look);
    };
  }, [view, share]);
  return seen;
}
