/** Closes the keyboard. Returns whether a field had the focus. */
export function leaveField(): boolean {
  const field = document.activeElement;
  if (!(field instanceof HTMLElement) || !field.matches('input, textarea')) return false;
  field.blur();
  return true;
}
