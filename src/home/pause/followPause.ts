import type { Container } from '../../container/container.ts';
import { homeScreenContestNotifierProvider } from '../../contests/data/homeContests.ts';
import { isBackToLiveProvider, pauseProvider } from '../../contests/data/pause.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { LONGEST_TIMER_MS } from '../../value/wait.ts';

/** A random delay, so that not all phones ask at the same moment. */
const MAX_RANDOM_DELAY_MS = 10_000;
/** A pause can last longer than announced, and some have no known end. */
const ASK_AGAIN_MS = 60_000;

/** Asks the server at the expected end of a pause whether it is over. Returns how to stop. */
export function followPause(container: Container): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const ask = () => container.notifier(homeScreenContestNotifierProvider).refresh(true);
  const wait = () => {
    clearTimeout(timer);
    const window = container.read(homeScreenContestNotifierProvider).data?.rmgFeatures;
    if (!window?.pausedAt) return;
    const next = window.resumedAt ?? window.pausedAt;
    const left = next.epochMilliseconds - readServerNow(container);
    const waitMs = (left > 0 ? left : ASK_AGAIN_MS) + Math.random() * MAX_RANDOM_DELAY_MS;
    timer = setTimeout(ask, Math.min(waitMs, LONGEST_TIMER_MS));
  };
  wait();
  const stops = [
    container.listen(homeScreenContestNotifierProvider, wait),
    container.listen(pauseProvider, (pause, former) => {
      // The clock may have been corrected since the list has loaded.
      wait();
      if (former === 'under' && pause !== 'under') container.notifier(isBackToLiveProvider).state = true;
    }),
    () => clearTimeout(timer),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
