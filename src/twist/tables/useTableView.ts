import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

/** What a table shows before it is measured, and on most phones after that too. */
const AT_FIRST: readonly [first: number, last: number] = [1, 10];

/** In pixels. Measured when the view is scrolled or gets another size, and not while places change. */
export interface Measured {
  readonly scrolled: number;
  readonly height: number;
  /** How many pixels one `--px` is. */
  readonly unit: number;
}

/** The first and the last row in sight, from 1, and where the view stands. Heights are in `--px`. */
export function useTableView(view: RefObject<HTMLElement | null>, rowHeight: number, rowsHeight: number) {
  const latest = useRef(rowsHeight);
  latest.current = rowsHeight;
  const [inSight, setInSight] = useState(AT_FIRST);
  const measured = useRef<Measured>({ scrolled: 0, height: 0, unit: 1 });
  useLayoutEffect(() => {
    const element = view.current!;
    const look = () => {
      const { scrolled, height, unit } = measured.current;
      const row = rowHeight * unit;
      const first = Math.floor(scrolled / row) + 1;
      const last = Math.ceil((scrolled + height) / row);
      setInSight((former) => (former[0] === first && former[1] === last ? former : [first, last]));
    };
    const scroll = () => {
      measured.current = { ...measured.current, scrolled: element.scrollTop };
      look();
    };
    const measure = () => {
      const unit = element.firstElementChild!.clientHeight / latest.current || 1;
      measured.current = { scrolled: element.scrollTop, height: element.clientHeight, unit };
      look();
    };
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    element.addEventListener('scroll', scroll, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', scroll);
    };
  }, [view, rowHeight]);
  return { inSight, measured };
}
