/** What had the focus before each dialog opened. */
const openers = new WeakMap<Element, HTMLElement>();

export const rememberOpener = (dialog: Element, opener: HTMLElement) => openers.set(dialog, opener);

/** A closed dialog stays for a moment while it leaves. */
const isGone = (element: Element) =>
  !element.isConnected || element.closest('[aria-modal][aria-hidden], [data-page][aria-hidden]') !== null;

/**
 * Gives the focus back to what had it. A key that is gone with its menu is stood in for by the one that had opened the
 * menu, and whatever can no longer take the focus by the page.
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
