import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Runs `work` whenever the app comes back to the front. Returns a function that stops it. */
export const onReturn = (ref: Reader, work: () => void): (() => void) =>
  ref.read(platformProvider).appLife.onForegroundChange((isInForeground) => {
    if (isInForeground) work();
  });
