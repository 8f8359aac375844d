/*
 * Keeps the preferences as texts in localStorage, each under its key with a prefix, so that
 * readAll can tell them from whatever else is stored there.
 */
import type { PreferencesPort } from '../preferences.ts';
import { answerAs } from './phone.ts';

const PREFIX = 'preference ';

export const preferences: PreferencesPort = {
  readAll: () =>
    answerAs('preferences', () => {
      const own = Object.entries(localStorage).filter(([key]) => key.startsWith(PREFIX));
      // The stored key "preference sound" comes back as "sound".
      return Object.fromEntries(own.map(([key, text]) => [key.slice(PREFIX.length), String(text)]));
    }),
  read: (key) => answerAs('preferences', () => localStorage.getItem(PREFIX + key)),
  set: (key, text) => answerAs('preferences', () => localStorage.setItem(PREFIX + key, text)),
  remove: (key) => answerAs('preferences', () => localStorage.removeItem(PREFIX + key)),
};
