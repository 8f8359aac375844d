/** A page, a page's content or a dialog that is covered. */
const COVERED = '[inert], [data-page][aria-hidden], [data-page] > [aria-hidden]';

export const isCovered = (element: Element) => element.closest(COVERED) !== null;

/**
 * Sends the focus back when the Tab key moves it into a covered page. `inert` would do that too, but makes the browser
 * recompute the styles of the whole covered page: on home, that takes 100 ms.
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
