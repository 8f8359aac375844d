import { sessionGateProvider } from '../api/sessionGate.ts';
import type { Container } from '../container/container.ts';
import { sessionManagerProvider } from './sessionManager.ts';

/** Lets every request pass through the session manager, and reads the stored session while the app still starts. */
export function startSession(container: Container): void {
  const manager = container.read(sessionManagerProvider);
  container.notifier(sessionGateProvider).state = manager;
  manager.refreshTokenIfNeeded();
}
