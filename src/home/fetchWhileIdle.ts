import type { Reader } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { whileIdle } from '../services/time/whileIdle.ts';
import { loadTab } from './TabContent.tsx';

/** By then the first contests are drawn, and a player may open a tab. */
const FETCH_TABS_AFTER_MS = 700;

/**
 * Fetches the other tabs once there is nothing else to do, and looks for joins and deposits that the phone has cut off by
 * ending the app. Returns how to call it off.
 */
export function fetchWhileIdle(ref: Reader): () => void {
  const cancelTabs = whileIdle(() => {
    // If this fails, it is tried again when the player opens them.
    for (const name of ['wallet', 'dailyRewards', 'rewards'] as const) loadTab(name).catch(() => {});
  }, FETCH_TABS_AFTER_MS);
  const cancelRest = whileIdle(() => {
    import('../contests/join/join.ts')
      .then(({ followOpenJoins }) => followOpenJoins(ref))
      .catch((error) => reportFailure(ref, 'looking for joins that were cut off', error));
    import('../wallet/payment/depositsOnTheirWay.ts')
      .then(({ depositsOnTheirWayProvider }) => ref.read(depositsOnTheirWayProvider))
      .catch((error) => reportFailure(ref, 'looking for deposits that were cut off', error));
    // The rupee sign for small amounts, which home itself does not use.
    document.fonts.load('700 1em Rupee', '₹').catch(() => {});
  });
  return () => {
    cancelTabs();
    cancelRest();
  };
}
