import { sessionManagerProvider } from '../auth/sessionManager.ts';
import type { Ref } from '../container/container.ts';
import { loadScreen } from './screenLoader.ts';

/**
 * The stored session tells which screen comes after the splash, long before the data are there. Settles once
 * its code is there. When it does not come, the page itself says so.
 */
export async function loadFirstScreen(ref: Pick<Ref, 'read'>): Promise<void> {
  const hasSession = await ref.read(sessionManagerProvider).hasSession();
  await loadScreen(hasSession ? 'home' : 'signIn').catch(() => {});
}
