/** Browsers fire a timer with a longer delay at once, so callers with a long wait check again after this one. */
export const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** Ends early when `stop` is aborted. */
export const wait = (milliseconds: number, stop?: AbortSignal): Promise<void> =>
  new Promise((resolve) => {
    if (stop?.aborted) return resolve();
    const timer = setTimeout(resolve, milliseconds);
    stop?.addEventListener('abort', () => {
      clearTimeout(timer);
      resolve();
    });
  });

/** Rejects with the error from `late` when the answer takes longer. */
export function within<T>(milliseconds: number, answer: Promise<T>, late: () => Error): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(late()), milliseconds);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
