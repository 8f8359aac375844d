import { sessionGateProvider } from '../../api/sessionGate.ts';
import type { Container } from '../../container/container.ts';
import { sessionManagerProvider } from './sessionManager.ts';

/** Lets every request pass through the session manager. Settles once it is known whether somebody is signed in. */
export async function startSession(container: Container): Promise<void> {
  const manager = container.read(sessionManagerProvider);
  container.notifier(sessionGateProvider).state = manager;
  await manager.load();
  manager.refreshTokenIfNeeded();
}
