import { type RefObject, useLayoutEffect, useRef } from 'react';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import type { Measured } from './useTableView.ts';

const GLIDE = { duration: 420, easing: 'cubic-bezier(0.2, 0.9, 0.3, 1)' };

/** Where in the table the own row belongs, and how high it is. In `--px`. */
interface OwnPlace {
  readonly offset: number;
  readonly height: number;
}

/**
 * Lets the own row glide to its new place. Since it sticks to the edges of the view, only what has moved in sight counts.
 * Nothing is measured here: the phone would have to lay out the whole table for it, several times a second.
 */
export function useOwnGlide(
  measured: RefObject<Measured>,
  { offset, height }: OwnPlace,
): RefObject<HTMLLIElement | null> {
  const own = useRef<HTMLLIElement>(null);
  const known = useRef(offset);
  const glide = useRef<{ readonly distance: number; readonly animation: Animation }>(undefined);
  useLayoutEffect(() => {
    const before = known.current;
    known.current = offset;
    if (before === offset || !own.current || prefersReducedMotion()) return;
    const { scrolled, unit, height: seen } = measured.current;
    const seenAt = (place: number) => Math.min(Math.max(place * unit - scrolled, 0), seen - height * unit);
    // It may still be on its way from the change before.
    const { distance: last = 0, animation } = glide.current ?? {};
    const left = last * (1 - (animation?.effect?.getComputedTiming().progress ?? 1));
    const distance = seenAt(before) - seenAt(offset) + left;
    if (distance === 0) return;
    animation?.cancel();
    const frames = [{ transform: `translateY(${distance}px)` }, { transform: 'none' }];
    glide.current = { distance, animation: own.current.animate(frames, GLIDE) };
  }, [measured, offset, height]);
  return own;
}
