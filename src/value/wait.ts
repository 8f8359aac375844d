/** A browser takes a longer time for none at all, so whoever waits for a far moment looks again after this one. */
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

/** Fails with what `late` makes when the answer takes longer. */
export function within<T>(milliseconds: number, answer: Promise<T>, late: () => Error): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(late()), milliseconds);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
