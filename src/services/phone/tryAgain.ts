import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';

const FIRST_AFTER_MS = 3000;
const LONGEST_WAIT_MS = 5 * 60_000;

/** Runs `work` once, as `runLater` does: 3 s after the first failure, and after each further one in twice the time. */
export const tryAgain = (ref: Reader, failures: number, work: () => void): (() => void) =>
  runLater(ref, Math.min(LONGEST_WAIT_MS, FIRST_AFTER_MS * 2 ** (failures - 1)), work);

/**
 * Runs `work` once, after this time. Not while the app is in the background or has no network; once it is back, in 3 s.
 * Returns a function that stops it.
 */
export function runLater(ref: Reader, firstWaitMs: number, work: () => void): () => void {
  const { appLife, connectivity } = ref.read(platformProvider);
  let isInForeground = true;
  let isOnline = true;
  let isStopped = false;
  let waitMs = firstWaitMs;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function look(): void {
    // The phone may still tell of a change that has also led to the stop.
    if (isStopped) return;
    if (isInForeground && isOnline) {
      timer ??= setTimeout(run, waitMs);
    } else {
      clearTimeout(timer);
      timer = undefined;
      waitMs = FIRST_AFTER_MS;
    }
  }
  function run(): void {
    stop();
    work();
  }
  function stop(): void {
    isStopped = true;
    clearTimeout(timer);
    for (const leave of subscriptions) leave();
  }
  const subscriptions = [
    appLife.onForegroundChange((isNow) => {
      isInForeground = isNow;
      look();
    }),
    connectivity.subscribe((isNow) => {
      isOnline = isNow;
      look();
    }),
  ];
  look();
  return stop;
}
