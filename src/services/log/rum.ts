import { provider, stateProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { RumPort } from '../../platform/monitoring.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appLogger } from './log.ts';

/** True once the start-up has joined the service and found it switched on. */
export const rumIsActiveProvider = stateProvider('rumIsActiveProvider', () => false, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** Undefined while nobody measures: `ref.read(rumProvider)?.addAction('join')`. */
export const rumProvider = provider<RumPort | undefined>(
  'rumProvider',
  (ref) => (ref.watch(rumIsActiveProvider) ? ref.read(platformProvider).monitoring.rum : undefined),
  { keepAlive: true, belongsTo: 'phone' },
);

export function addRumViewTiming(ref: Reader, name: string): void {
  appLogger.debug(`Adding RUM view timing: ${name}`);
  ref.read(rumProvider)?.addTiming(name);
}
