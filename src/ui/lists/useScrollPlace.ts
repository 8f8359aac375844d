import { type RefObject, useLayoutEffect, useState } from 'react';
import { scrollParent } from './scrollParent.ts';

/** The scroll view around an element, and how far below its beginning the element begins. */
export function useScrollPlace(
  place: RefObject<HTMLElement | null>,
): readonly [scroll: HTMLElement | undefined, startMargin: number] {
  const [found, setFound] = useState<readonly [HTMLElement | undefined, number]>([undefined, 0]);
  useLayoutEffect(() => {
    const element = place.current!;
    const scroll = scrollParent(element);
    const measure = () => {
      const above = element.getBoundingClientRect().top - scroll.getBoundingClientRect().top;
      const margin = Math.round(above + scroll.scrollTop);
      setFound((last) => (last[0] === scroll && last[1] === margin ? last : [scroll, margin]));
    };
    measure();
    const observer = new ResizeObserver(measure);
    for (const child of scroll.children) observer.observe(child);
    return () => observer.disconnect();
  }, [place]);
  return found;
}
