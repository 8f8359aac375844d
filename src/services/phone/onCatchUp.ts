import { provider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { createListeners } from '../../value/listeners.ts';
import { onReturn } from './onReturn.ts';

/** One listener to the phone for all, since each page and drawer has some. */
const comebacksProvider = provider(
  'comebacksProvider',
  (ref) => {
    const listeners = createListeners();
    let wasOnline = true;
    const stopNetwork = ref.read(platformProvider).connectivity.subscribe((isOnline) => {
      if (isOnline && !wasOnline) listeners.notify();
      wasOnline = isOnline;
    });
    ref.onDispose(stopNetwork);
    ref.onDispose(onReturn(ref, listeners.notify));
    return listeners;
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** Runs `work` when what the app shows may be old: it comes back to the front, or has a network again. */
export const onCatchUp = (ref: Reader, work: () => void): (() => void) =>
  ref.read(comebacksProvider).subscribe(work);

/** For all that may be old for another reason. */
export const catchUp = (ref: Reader): void => ref.read(comebacksProvider).notify();
