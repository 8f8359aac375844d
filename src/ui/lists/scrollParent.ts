/** The nearest scroll view around an element. */
export function scrollParent(element: HTMLElement): HTMLElement {
  let node = element.parentElement;
  while (node && !/auto|scroll/.test(getComputedStyle(node).overflowY)) node = node.parentElement;
  return node ?? document.documentElement;
}
