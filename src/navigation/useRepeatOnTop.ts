import { useEffectEvent } from 'react';
import { useContainer } from '../container/react.ts';
import { platformProvider } from '../platform/platform.ts';
import { useWhileOnTop } from './navigation.ts';

/** While `isOn`, repeats `work` as long as the page is on top. The app may be left there for days, in the background. */
export function useRepeatOnTop(isOn: boolean, everyMs: number, work: () => void): void {
  const container = useContainer();
  const run = useEffectEvent(work);
  useWhileOnTop(() => {
    if (!isOn) return undefined;
    let isInForeground = true;
    const timer = setInterval(() => {
      if (isInForeground) run();
    }, everyMs);
    const stop = container.read(platformProvider).appLife.onForegroundChange((isNow) => {
      isInForeground = isNow;
    });
    return () => {
      clearInterval(timer);
      stop();
    };
  }, isOn);
}
