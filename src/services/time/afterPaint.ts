/** A page that nobody can see paints no frame. */
const WAIT_AT_MOST_MS = 500;

/**
 * Runs work once the next frame is painted, so that nobody waits for it who has tapped something. Returns how to cancel
 * it.
 */
export function afterPaint(work: () => void): () => void {
  const go = () => {
    cancel();
    timer = setTimeout(work);
  };
  const frame = requestAnimationFrame(go);
  let timer = setTimeout(go, WAIT_AT_MOST_MS);
  const cancel = () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
  return cancel;
}
