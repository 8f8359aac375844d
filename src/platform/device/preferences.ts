/*
 * Keeps small texts under keys in the phone's preferences.
 */
import { Preferences } from '@capacitor/preferences';
import type { PreferencesPort } from '../preferences.ts';

export const preferences: PreferencesPort = {
  async readAll() {
    const { keys } = await Preferences.keys();
    // The values are read side by side. A key that vanishes after the listing reads as empty text
    // here, but as null in read.
    const read = async (key: string) => [key, (await Preferences.get({ key })).value ?? ''] as const;
    return Object.fromEntries(await Promise.all(keys.map(read)));
  },
  read: async (key) => (await Preferences.get({ key })).value,
  set: (key, value) => Preferences.set({ key, value }),
  remove: (key) => Preferences.remove({ key }),
};
