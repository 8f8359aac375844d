import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { equals } from '../../value/value.ts';
import type { PlayersWindow } from './playersView.ts';

interface Views {
  /** Scrolls. */
  readonly view: RefObject<HTMLElement | null>;
  /** Sticks above the list. */
  readonly titles: RefObject<HTMLElement | null>;
  /** As high as all its rows. */
  readonly list: RefObject<HTMLElement | null>;
}

/** How far the element stands below the beginning of what the view scrolls. */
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
  return topIn(view, list) - Number.parseFloat(getComputedStyle(titles).top) - titles.offsetHeight;
}

/** What follows from the part of the list that is seen. Renders only when that is another value. */
export function usePlayersWindow<T>(
  { view, titles, list }: Views,
  rows: number,
  read: (window: PlayersWindow) => T,
  initially: T,
): T {
  const [value, setValue] = useState(initially);
  const last = useRef(initially);
  const look = useRef(() => {});
  look.current = () => {
    if (!view.current || !titles.current || !list.current || rows === 0) return;
    const start = startOfList(view.current, titles.current, list.current);
    const next = read({
      offset: view.current.scrollTop - start,
      height: view.current.clientHeight - (topIn(view.current, list.current) - start),
      row: list.current.offsetHeight / rows,
    });
    if (equals(next, last.current)) return;
    last.current = next;
    setValue(next);
  };
  // Whatever is drawn anew above the list may have moved it.
  useLayoutEffect(() => look.current());
  useEffect(() => {
    const scrolled = view.current;
    const tell = () => look.current();
    scrolled?.addEventListener('scroll', tell, { passive: true });
    window.addEventListener('resize', tell);
    return () => {
      scrolled?.removeEventListener('scroll', tell);
      window.removeEventListener('resize', tell);
    };
  }, [view]);
  return value;
}
