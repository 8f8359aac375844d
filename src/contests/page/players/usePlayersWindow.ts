import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { afterPaint } from '../../../services/time/afterPaint.ts';
import { equals } from '../../../value/value.ts';
import type { PlayersWindow } from './playersView.ts';

export interface PlayerViews {
  /** The element that scrolls. */
  readonly view: RefObject<HTMLElement | null>;
  /** The titles that stick above the list. */
  readonly titles: RefObject<HTMLElement | null>;
  /** The list, as high as all its rows together. */
  readonly list: RefObject<HTMLElement | null>;
}

/** The element's distance from the top of the scrolled content. */
function topIn(view: HTMLElement, element: HTMLElement): number {
  let top = 0;
  for (
    let node: Element | null = element;
    node instanceof HTMLElement && node !== view && view.contains(node);
  ) {
    top += node.offsetTop;
    node = node.offsetParent;
  }
  return top;
}

/** The scroll offset at which the first row stands right under the titles. */
export function startOfList(view: HTMLElement, titles: HTMLElement, list: HTMLElement): number {
  const length = (text: string) => Number.parseFloat(text);
  const covered = length(getComputedStyle(view).paddingTop) + length(getComputedStyle(titles).top);
  return topIn(view, list) - covered - titles.offsetHeight;
}

/**
 * What follows from the part of the list that is seen. Renders only when that is another value. `above` is what
 * the content above the list is made of: when it is another object, the list may have moved.
 */
export function usePlayersWindow<T>(
  { view, titles, list }: PlayerViews,
  rows: readonly unknown[],
  above: unknown,
  read: (window: PlayersWindow) => T,
  initially: T,
): T {
  const [value, setValue] = useState(initially);
  const last = useRef(initially);
  // Measured when the list may have moved, not while it is scrolled.
  const measured = useRef<{ start: number; height: number; row: number }>(undefined);
  const look = useRef(() => {});
  look.current = () => {
    if (!view.current || !measured.current) return;
    const { start, ...same } = measured.current;
    const next = read({ offset: view.current.scrollTop - start, ...same });
    if (equals(next, last.current)) return;
    last.current = next;
    setValue(next);
  };
  const measure = useRef(() => {});
  measure.current = () => {
    if (!view.current || !titles.current || !list.current || rows.length === 0) return;
    const start = startOfList(view.current, titles.current, list.current);
    measured.current = {
      start,
      height: view.current.clientHeight - (topIn(view.current, list.current) - start),
      row: list.current.offsetHeight / rows.length,
    };
    look.current();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are what moves the list.
  useLayoutEffect(() => afterPaint(() => measure.current()), [rows, above]);
  useEffect(() => {
    const scrolled = view.current;
    const onScroll = () => look.current();
    const onResize = () => measure.current();
    scrolled?.addEventListener('scroll', onScroll, { passive: true });
    window.addEventListener('resize', onResize);
    return () => {
      scrolled?.removeEventListener('scroll', onScroll);
      window.removeEventListener('resize', onResize);
    };
  }, [view]);
  return value;
}
