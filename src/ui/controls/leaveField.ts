/** Puts the keyboard away, and says whether somebody was typing. */
export function leaveField(): boolean {
  const field = document.activeElement;
  if (!(field instanceof HTMLElement) || !field.matches('input, textarea')) return false;
  field.blur();
  return true;
}
