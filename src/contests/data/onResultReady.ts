import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Runs `work` when the push message "Result Ready!" comes while the app is open. Returns a function that stops it. */
export const onResultReady = (ref: Reader, work: () => void): (() => void) =>
  ref.read(platformProvider).push.onMessage(({ data }) => {
    if (data.message === 'shard-generated') work();
  });
