import { provider } from '../../container/providers.ts';
import type { Preference, PreferencesPort } from '../../platform/preferences.ts';
import { outlives, type PreferenceKey, type PreferencePrefix } from './preferenceKeys.ts';

/** Small things that this installation remembers. Reading is immediate; a write counts at once for readers. */
export interface Preferences {
  /** Undefined when nothing is stored, or something that is not a text. */
  getString(key: PreferenceKey): string | undefined;
  getInt(key: PreferenceKey): number | undefined;
  getBool(key: PreferenceKey): boolean | undefined;
  /** The keys of all that are stored and begin like this. */
  keysFrom<Prefix extends `${PreferencePrefix}${string}`>(prefix: Prefix): readonly `${Prefix}${string}`[];
  /** Asks the phone once more for a text, which another window may have written meanwhile. */
  readAgain(key: PreferenceKey): Promise<string | undefined>;
  /** Done when it is stored for good. */
  set(key: PreferenceKey, value: Preference): Promise<void>;
  remove(key: PreferenceKey): Promise<void>;
  /** Forgets what does not outlive it. */
  forgetAfter(end: 'sessionEnd' | 'logOut'): Promise<void>;
}

export const preferencesServiceProvider = provider<Preferences>(
  'preferencesServiceProvider',
  () => {
    throw new Error('The start-up gives the preferences their value');
  },
  { keepAlive: true, belongsTo: 'phone' },
);

export const loadPreferences = async (port: PreferencesPort): Promise<Preferences> =>
  createPreferences(port, await port.readAll());

/** `stored`: what the port holds already. */
export function createPreferences(
  port: PreferencesPort,
  stored: Readonly<Record<string, string>> = {},
): Preferences {
  const values = new Map(Object.entries(stored).map(([key, text]) => [key, readValue(text)]));
  const remove = async (key: string) => {
    if (values.delete(key)) await port.remove(key);
  };
  const getString = (key: string) => {
    const value = values.get(key);
    return typeof value === 'string' ? value : undefined;
  };
  return {
    getString,
    getInt: (key) => {
      const value = values.get(key);
      return typeof value === 'number' && Number.isInteger(value) ? value : undefined;
    },
    getBool: (key) => {
      const value = values.get(key);
      return typeof value === 'boolean' ? value : undefined;
    },
    keysFrom: <Prefix extends string>(prefix: Prefix) =>
      [...values.keys()].filter((key): key is `${Prefix}${string}` => key.startsWith(prefix)),
    readAgain: async (key) => {
      const text = await port.read(key);
      if (text === null) values.delete(key);
      else values.set(key, readValue(text));
      return getString(key);
    },
    set: async (key, value) => {
      values.set(key, value);
      await port.set(key, JSON.stringify(value));
    },
    remove,
    forgetAfter: async (end) => {
      await Promise.all([...values.keys()].filter((key) => !outlives(key, end)).map(remove));
    },
  };
}

/** What cannot be read counts as not stored. */
function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
