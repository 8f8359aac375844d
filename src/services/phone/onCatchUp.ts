import { provider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { createListeners } from '../../value/listeners.ts';
import { onReturn } from './onReturn.ts';

/** One subscription to the phone, shared by all pages and drawers. */
const catchUpListenersProvider = provider(
  'catchUpListenersProvider',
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

/** Runs `work` when what is shown may be outdated: the app comes back to the front, or has a network again. */
export const onCatchUp = (ref: Reader, work: () => void): (() => void) =>
  ref.read(catchUpListenersProvider).subscribe(work);

/** Runs the work of all `onCatchUp` now, when data may be outdated for another reason. */
export const catchUp = (ref: Reader): void => ref.read(catchUpListenersProvider).notify();
