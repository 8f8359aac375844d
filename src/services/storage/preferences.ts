import { provider } from '../../container/providers.ts';
import type { Preference, PreferencesPort } from '../../platform/preferences.ts';

/** Small things that this installation remembers. Reading is immediate; a write counts at once for readers. */
export interface Preferences {
  /** Undefined when nothing is stored, or something that is not a text. */
  getString(key: string): string | undefined;
  getInt(key: string): number | undefined;
  getBool(key: string): boolean | undefined;
  keys(): readonly string[];
  /** Asks the phone once more for a text, which another window may have written meanwhile. */
  readAgain(key: string): Promise<string | undefined>;
  /** Done when it is stored for good. */
  set(key: string, value: Preference): Promise<void>;
  remove(key: string): Promise<void>;
  /** Forgets everything but these keys. */
  clear(except?: readonly string[]): Promise<void>;
}

export const preferencesServiceProvider = provider<Preferences>(
  'preferencesServiceProvider',
  () => {
    throw new Error('The start-up gives the preferences their value');
  },
  { keepAlive: true, belongsTo: 'phone' },
);

export async function loadPreferences(port: PreferencesPort): Promise<Preferences> {
  const values = new Map<string, unknown>();
  for (const [key, text] of Object.entries(await port.readAll())) values.set(key, readValue(text));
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
    keys: () => [...values.keys()],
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
    clear: async (except = []) => {
      await Promise.all([...values.keys()].filter((key) => !except.includes(key)).map(remove));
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
