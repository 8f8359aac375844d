/**
 * Embla reads a finger's position in the window. When the stage is drawn rotated in an upright browser window, this
 * gives it the position on the stage instead, until the returned function is called.
 */
export function turnTouches(view: HTMLElement): () => void {
  let isTurned = false;
  const turn = (event: TouchEvent) => {
    if (event.type === 'touchstart')
      isTurned = Math.abs(view.getBoundingClientRect().width - view.offsetWidth) > 1;
    if (!isTurned) return;
    const touches = Array.from(event.touches, (touch) => ({
      clientX: touch.clientY,
      clientY: -touch.clientX,
    }));
    Object.defineProperty(event, 'touches', { value: touches });
  };
  const life = new AbortController();
  for (const name of ['touchstart', 'touchmove'] as const)
    view.addEventListener(name, turn, { capture: true, passive: true, signal: life.signal });
  return () => life.abort();
}
