import { streamProvider } from '../../container/providers.ts';
import { useListen } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';

/** The height of the keyboard in CSS pixels, 0 when it is down. */
export const keyboardHeightProvider = streamProvider<number>(
  'keyboardHeightProvider',
  (ref) => (next) => ref.read(platformProvider).keyboard.onHeightChange(next),
  { belongsTo: 'phone' },
);

/** Calls `listener` when the keyboard comes up and goes down. One that is down from the start is no news. */
export function useKeyboardVisibility(listener: (isVisible: boolean) => void): void {
  useListen(keyboardHeightProvider, (next, previous) => {
    const isVisible = (next.data ?? 0) > 0;
    if (isVisible !== (previous.data ?? 0) > 0) listener(isVisible);
  });
}
