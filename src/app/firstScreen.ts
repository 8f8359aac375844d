import { sessionManagerProvider } from '../auth/sessionManager.ts';
import type { Ref } from '../container/container.ts';
import { prepareScreen } from './screenLoader.ts';

/** The stored session tells which screen comes after the splash, long before the data are there. */
export async function prepareFirstScreen(ref: Pick<Ref, 'read'>): Promise<void> {
  const hasSession = await ref.read(sessionManagerProvider).hasSession();
  prepareScreen(hasSession ? 'home' : 'signIn');
}
