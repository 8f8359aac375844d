import type { ConfigValues, RemoteConfigPort } from '../remoteConfig.ts';
import { answerAs, onUpdate } from './phone.ts';

const ACTIVE = 'config';

let defaults: ConfigValues = {};

const fetchAndActivate = () =>
  answerAs('remoteConfig', async () => {
    const answer = await fetch('/sandbox/config');
    localStorage.setItem(ACTIVE, await answer.text());
  });

export const remoteConfig: RemoteConfigPort = {
  setDefaults: (values) =>
    answerAs('cloudServices', () => {
      defaults = Object.fromEntries(Object.entries(values).map(([key, value]) => [key, String(value)]));
    }),
  fetchAndActivate,
  activate: fetchAndActivate,
  readAll: async () => ({ ...defaults, ...JSON.parse(localStorage.getItem(ACTIVE) ?? '{}') }),
  onUpdate: (tell) => onUpdate('config', tell),
};
