import { type RefObject, useLayoutEffect } from 'react';

const SMALLEST_FIT = 0.6;

/**
 * For a title in a narrow place: with large letters a word can be wider than that. Then `--fit`, by which its size is
 * multiplied, gets smaller. Only a word that would need tiny letters is broken.
 */
export function useWholeWords(title: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const { style } = title.current!;
    style.overflowWrap = 'normal';
    style.setProperty('--fit', '1');
    const fit = title.current!.clientWidth / title.current!.scrollWidth;
    if (fit >= 1) return;
    style.setProperty('--fit', `${Math.max(SMALLEST_FIT, fit)}`);
    if (fit < SMALLEST_FIT) style.overflowWrap = 'anywhere';
  });
}
