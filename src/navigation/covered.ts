/** A page, a page's content or a dialog that something else lies over. */
const COVERED = '[inert], [data-page][aria-hidden], [data-page] > [aria-hidden]';

export const isCovered = (element: Element) => element.closest(COVERED) !== null;

/**
 * A keyboard walks on from the last key of what is on top into what it covers, and is sent back. `inert` would keep it
 * out as well, but has the browser compute the styles of everything covered anew: on home, a tenth of a second.
 */
export function keepFocusOnTop(): () => void {
  const sendBack = ({ target }: FocusEvent) => {
    if (!(target instanceof Element) || !isCovered(target)) return;
    const frames = [...document.querySelectorAll<HTMLElement>('[data-frame]')];
    frames.findLast((frame) => !isCovered(frame))?.focus({ preventScroll: true });
  };
  addEventListener('focusin', sendBack);
  return () => removeEventListener('focusin', sendBack);
}
