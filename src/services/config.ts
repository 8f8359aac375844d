import { stateProvider } from '../container/providers.ts';
import type { ConfigValues } from '../platform/remoteConfig.ts';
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

/** `values` count before the defaults. */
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

/**
 * Another object after each update, so watch it with a selection:
 * `useProvider(remoteConfigServiceProvider, (config) => config.getBool('enable_twist'))`.
 */
export const remoteConfigServiceProvider = stateProvider(
  'remoteConfigServiceProvider',
  () => createRemoteConfig(),
  { keepAlive: true },
);
