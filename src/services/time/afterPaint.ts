/** A hidden page paints no frame. */
const WAIT_AT_MOST_MS = 500;

/**
 * Runs `work` after the next frame is painted, so that it does not delay the answer to a tap. Returns a function that
 * cancels it.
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
