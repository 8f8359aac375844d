/** What had the focus before each dialog opened. */
const openers = new WeakMap<Element, HTMLElement>();

export const rememberOpener = (dialog: Element, opener: HTMLElement) => openers.set(dialog, opener);

/** A closed dialog stays in the document while it is animated out. */
const isGone = (element: Element) =>
  !element.isConnected || element.closest('[aria-modal][aria-hidden], [data-page][aria-hidden]') !== null;

/**
 * Gives the focus back to the element that had it. If that has gone with its menu, the key that opened the menu gets
 * it, and if nothing else can, the page.
 */
export function returnFocus(to: HTMLElement | undefined, page: HTMLElement | null): void {
  let target = to;
  while (target && isGone(target)) {
    const dialog = target.closest('[aria-modal]');
    target = dialog ? openers.get(dialog) : undefined;
  }
  target?.focus({ preventScroll: true });
  if (!page?.contains(document.activeElement)) page?.focus({ preventScroll: true });
}
