/**
 * For work that asks how things lie on the screen, such as moving the focus: done at once it would have the page
 * laid out before all its changes are there, and once more after them. Returns how to cancel it.
 */
export function afterPaint(work: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(work);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
