/*
 * Serves config values from the sandbox's server. The last fetched text is kept in localStorage,
 * so it outlasts a reload, while the defaults live in memory only.
 */
import type { ConfigValues, RemoteConfigPort } from '../remoteConfig.ts';
import { answerAs, onUpdate, onUpdatesOpen } from './phone.ts';

const ACTIVE = 'config';

let defaults: ConfigValues = {};

const fetchValues = async () => (await fetch('/sandbox/config')).text();

const fetchAndActivate = () =>
  answerAs('remoteConfig', async () => localStorage.setItem(ACTIVE, await fetchValues()));

export const remoteConfig: RemoteConfigPort = {
  setDefaults: (values) =>
    answerAs('cloudServices', () => {
      defaults = Object.fromEntries(Object.entries(values).map(([key, value]) => [key, String(value)]));
    }),
  fetchAndActivate,
  activate: fetchAndActivate,
  // Stored values come last in the spread and so win over defaults with the same key.
  readAll: async () => ({ ...defaults, ...JSON.parse(localStorage.getItem(ACTIVE) ?? '{}') }),
  onUpdate(listener) {
    onUpdatesOpen(async () => {
      // Compares raw texts, so only a changed config calls the listener.
      if ((await fetchValues()) !== localStorage.getItem(ACTIVE)) listener([]);
    });
    return onUpdate('config', listener);
  },
};
