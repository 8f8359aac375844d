import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';

/** The share of the remaining distance that is scrolled in each frame. */
const SHARE_PER_FRAME = 0.16;
const MAX_SCREENS_PER_FRAME = 0.6;

/**
 * Scrolls home to one of its sections. The distance is measured in each frame, since cards that were never drawn have
 * only an estimated height. A touch stops it, also one beside the view.
 */
export function scrollToPlace(view: HTMLElement, name: 'days' | 'special'): void {
  const place = view.querySelector(`[data-place="${name}"]`);
  if (!place) return;
  const top = Number.parseFloat(getComputedStyle(place).scrollMarginTop);
  const maxStep = view.clientHeight * MAX_SCREENS_PER_FRAME;
  let frame = 0;
  const stop = () => cancelAnimationFrame(frame);
  window.addEventListener('pointerdown', stop, { once: true });
  const move = () => {
    const left = place.getBoundingClientRect().top - view.getBoundingClientRect().top - top;
    const before = view.scrollTop;
    const step = prefersReducedMotion()
      ? left
      : Math.max(-maxStep, Math.min(maxStep, left * SHARE_PER_FRAME));
    view.scrollTop += Math.abs(step) < 1 ? left : step;
    // It has arrived, or the list has ended.
    if (view.scrollTop === before) window.removeEventListener('pointerdown', stop);
    else frame = requestAnimationFrame(move);
  };
  move();
}
