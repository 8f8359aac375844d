/** The page's own pictures and lists come first, and what the player taps meanwhile. */
const START_AFTER_MS = 2000;

/** Does what can wait once the page has nothing else to do. Returns how to cancel it. */
export function whileIdle(work: () => void): () => void {
  let idle = 0;
  const timer = setTimeout(() => {
    idle = requestIdleCallback(work);
  }, START_AFTER_MS);
  return () => {
    clearTimeout(timer);
    cancelIdleCallback(idle);
  };
}
