import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Runs `work` whenever the phone calls "Result Ready!" while the app is in front. Returns how to stop. */
export const onResultReady = (ref: Reader, work: () => void): (() => void) =>
  ref.read(platformProvider).push.onMessage(({ data }) => {
    if (data.message === 'shard-generated') work();
  });
