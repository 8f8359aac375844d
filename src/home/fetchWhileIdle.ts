import { loadJoinDrawer } from '../contests/data/useEntry.ts';
import type { Navigation } from '../navigation/navigation.ts';
import { homeTabs } from './homeTabs.ts';

/** Home's own pictures and lists come first. */
const FETCH_AFTER_MS = 2000;

/** Fetches the code of what home leads to most, once there is nothing else to do. Returns how to call it off. */
export function fetchWhileIdle({ prepare }: Pick<Navigation, 'prepare'>): () => void {
  const fetch = () => {
    prepare('addCash');
    // Whoever opens them tries again, and is told.
    for (const load of [loadJoinDrawer, homeTabs.wallet.load]) load?.().catch(() => {});
  };
  const timer = setTimeout(() => requestIdleCallback(fetch), FETCH_AFTER_MS);
  return () => clearTimeout(timer);
}
