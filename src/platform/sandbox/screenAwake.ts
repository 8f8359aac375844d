import type { ScreenAwakePort } from '../screenAwake.ts';
import { answerAs, record } from './phone.ts';

let lock: Promise<WakeLockSentinel | undefined> = Promise.resolve(undefined);
let isWanted = false;

/** A browser gives the screen free whenever the window is hidden, and refuses where a page may not ask. */
function hold(): void {
  if (isWanted && document.visibilityState === 'visible')
    lock = navigator.wakeLock?.request('screen').catch(() => undefined);
}

export const screenAwake: ScreenAwakePort = {
  keep: (isAwake) =>
    answerAs('screenAwake', async () => {
      isWanted = isAwake;
      document.addEventListener('visibilitychange', hold);
      hold();
      if (!isAwake) (await lock)?.release();
      return record('screenAwake', isAwake);
    }),
};
