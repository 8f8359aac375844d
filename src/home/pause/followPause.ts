import type { Container } from '../../container/container.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { isBackToLiveProvider, pauseProvider } from '../../contests/data/pause.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { LONGEST_TIMER_MS } from '../../value/wait.ts';

/** All phones know the end, and do not ask at the same moment. */
const ASK_WITHIN_MS = 10_000;
/** A pause can last longer than announced, and of some nobody knows the end. */
const ASK_AGAIN_MS = 60_000;

/** Asks whether a pause is over once it should be, and notes that it is. Returns how to stop. */
export function followPause(container: Container): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const ask = () => container.notifier(homeScreenContestNotifierProvider).refresh(true);
  const wait = () => {
    clearTimeout(timer);
    const window = container.read(homeScreenContestNotifierProvider).data?.rmgFeatures;
    if (!window?.pausedAt) return;
    const next = window.resumedAt ?? window.pausedAt;
    const left = next.epochMilliseconds - readServerNow(container);
    const waitMs = (left > 0 ? left : ASK_AGAIN_MS) + Math.random() * ASK_WITHIN_MS;
    timer = setTimeout(ask, Math.min(waitMs, LONGEST_TIMER_MS));
  };
  wait();
  const stops = [
    container.listen(homeScreenContestNotifierProvider, wait),
    container.listen(pauseProvider, (pause, former) => {
      // When the list came, the phone may not have known the right time yet.
      wait();
      if (former === 'under' && pause !== 'under') container.notifier(isBackToLiveProvider).state = true;
    }),
    () => clearTimeout(timer),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
