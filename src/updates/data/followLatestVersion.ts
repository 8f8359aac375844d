import type { Container } from '../../container/container.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { startStopwatch } from '../../value/stopwatch.ts';
import { latestVersionProvider } from './latestVersion.ts';

const ASK_AGAIN_AFTER_MS = 10 * 60_000;

/**
 * Asks for the latest version once the app is idle, and again when the player comes back later, which `onAskAgain` hears
 * of. Returns how to stop.
 */
export function followLatestVersion(container: Container, onAskAgain: () => void): () => void {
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
      onAskAgain();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
