import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';

/** Scrolls an element into view: to the middle, or no further than it takes to see all of it. */
export const bringIntoView = (element: HTMLElement, block: 'center' | 'nearest' = 'nearest'): void =>
  element.scrollIntoView({ block, behavior: prefersReducedMotion() ? 'auto' : 'smooth' });
