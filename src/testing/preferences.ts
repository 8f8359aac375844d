import { createPreferences, type Preferences } from '../services/storage/preferences.ts';

/** The app's own preferences, with a store that the test can fill and read. */
export const preferencesIn = (store = new Map<string, string>()): Preferences =>
  createPreferences(
    {
      readAll: async () => Object.fromEntries(store),
      read: async (key) => store.get(key) ?? null,
      set: async (key, text) => void store.set(key, text),
      remove: async (key) => void store.delete(key),
    },
    Object.fromEntries(store),
  );
