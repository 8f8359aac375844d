/** Leaves time for the page's own pictures and lists, and for first taps. */
const START_AFTER_MS = 2000;

/** Runs `work` once the page has nothing else to do. Returns a function that cancels it. */
export function whileIdle(work: () => void, startAfterMs = START_AFTER_MS): () => void {
  let idle = 0;
  const timer = setTimeout(() => {
    idle = requestIdleCallback(work);
  }, startAfterMs);
  return () => {
    clearTimeout(timer);
    cancelIdleCallback(idle);
  };
}
