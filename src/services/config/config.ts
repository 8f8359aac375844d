import { stateProvider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import type { ConfigValues, RemoteConfigPort } from '../../platform/remoteConfig.ts';
import { within } from '../../value/wait.ts';
import type { ErrorReporter } from '../log/errorReporter.ts';
import { appLogger } from '../log/log.ts';
import { type ConfigKey, configDefaults } from './configDefaults.ts';

/** The app's switches, limits and texts as they are in force now. */
export interface RemoteConfig {
  /** True for "true" and "1" only. */
  getBool(key: ConfigKey): boolean;
  /** 0 for what is not a whole number. */
  getInt(key: ConfigKey): number;
  getString(key: ConfigKey): string;
  getAll(): ConfigValues;
}

const defaultValues: ConfigValues = Object.fromEntries(
  Object.entries(configDefaults).map(([key, value]) => [key, String(value)]),
);

/** `values` override the defaults. */
export function createRemoteConfig(values: ConfigValues = {}): RemoteConfig {
  const active: ConfigValues = { ...defaultValues, ...values };
  const getString = (key: ConfigKey) => active[key] ?? '';
  return {
    getString,
    getBool: (key) => ['true', '1'].includes(getString(key)),
    getInt: (key) => (/^\s*[+-]?\d+\s*$/.test(getString(key)) ? Number(getString(key)) : 0),
    getAll: () => ({ ...active }),
  };
}

/** Replaced by each update, so watch it with a selector. Views call `useSwitch`. */
export const remoteConfigServiceProvider = stateProvider(
  'remoteConfigServiceProvider',
  () => createRemoteConfig(),
  { keepAlive: true, belongsTo: 'phone' },
);

/** `const isOn = useSwitch('enable_twist')` */
export const useSwitch = (key: ConfigKey): boolean =>
  useProvider(remoteConfigServiceProvider, (config) => config.getBool(key));

const FETCH_TIMEOUT_MS = 5000;

/**
 * Gives the configuration to begin with. When the backend does not answer, that is what an earlier start has
 * activated, or the defaults.
 */
export async function loadRemoteConfig(port: RemoteConfigPort, errors: ErrorReporter): Promise<RemoteConfig> {
  await port.setDefaults(configDefaults);
  try {
    await within(
      FETCH_TIMEOUT_MS,
      port.fetchAndActivate(),
      () => new Error('The configuration took too long'),
    );
  } catch (error) {
    errors.reportFailure('fetching remote config', error);
  }
  return createRemoteConfig(await port.readAll());
}

/** Calls back after each update, once it is in force. */
export const subscribeToRemoteConfig = (
  port: RemoteConfigPort,
  errors: ErrorReporter,
  listener: (config: RemoteConfig) => void,
): (() => void) =>
  port.onUpdate(async (keys) => {
    appLogger.debug(`Remote config updated: {${keys.join(', ')}}`);
    try {
      await port.activate();
      listener(createRemoteConfig(await port.readAll()));
    } catch (error) {
      errors.reportFailure('activating remote config', error);
    }
  });
