import type { Container } from '../container/container.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { onReturn } from '../services/phone/onReturn.ts';
import { whileIdle } from '../services/time/whileIdle.ts';
import { latestVersionProvider } from '../updates/data/latestVersion.ts';
import { startStopwatch } from '../value/stopwatch.ts';
import { notificationTickerMessageProvider } from './notificationTicker.ts';

const ASK_AGAIN_AFTER_MS = 10 * 60_000;

/** Asks once home has nothing else to do, and again on a later return, as for the news. Gives how to stop. */
export function followLatestVersion(container: Container): () => void {
  let sinceAsked = startStopwatch();
  const ask = () => {
    sinceAsked = startStopwatch();
    container
      .notifier(latestVersionProvider)
      .load()
      .catch((error) => reportFailure(container, 'asking for the latest version', error));
  };
  const stops = [
    whileIdle(ask),
    onReturn(container, () => {
      if (sinceAsked() <= ASK_AGAIN_AFTER_MS) return;
      ask();
      container.invalidate(notificationTickerMessageProvider);
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
