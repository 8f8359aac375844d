import type { Container } from '../../container/container.ts';
import type { LogLevel } from '../../platform/monitoring.ts';
import { platformProvider } from '../../platform/platform.ts';
import { remoteConfigServiceProvider } from '../config/config.ts';
import { shipLogs } from './log.ts';
import { redact } from './redact.ts';
import { rumIsActiveProvider } from './rum.ts';

const levels: readonly LogLevel[] = ['error', 'debug', 'debug', 'debug', 'info', 'warning'];

/** The backend says by number which log lines it wants to have; any other number means errors only. */
export const levelOfPriority = (priority: number): LogLevel => levels[priority] ?? 'error';

/** Joins the service that watches over real phones, when the backend wants it. */
export async function startMonitoring(container: Container): Promise<void> {
  const config = container.read(remoteConfigServiceProvider);
  if (!config.getBool('enable_data_dog')) return;
  const { monitoring } = container.read(platformProvider);
  const { rum, logs } = await monitoring.attach(redact);
  if (logs) shipLogs(levelOfPriority(config.getInt('datadog_min_priority')), monitoring.log);
  container.notifier(rumIsActiveProvider).state = rum;
}
