/*
 * Reads settings from Firebase Remote Config, with defaults for the keys that the service has not
 * given.
 */
import { FirebaseRemoteConfig } from '@capacitor-firebase/remote-config';
import type { RemoteConfigPort } from '../remoteConfig.ts';
import { listen } from './listen.ts';

export const remoteConfig: RemoteConfigPort = {
  async setDefaults(defaults) {
    await FirebaseRemoteConfig.setDefaults({ defaults });
    // With no minimum interval, each fetch asks the service instead of reusing a recent answer.
    await FirebaseRemoteConfig.setSettings({ fetchTimeoutInSeconds: 5, minimumFetchIntervalInSeconds: 0 });
  },
  fetchAndActivate: () => FirebaseRemoteConfig.fetchAndActivate(),
  activate: () => FirebaseRemoteConfig.activate(),
  async readAll() {
    const { values } = await FirebaseRemoteConfig.getAll();
    return Object.fromEntries(Object.entries(values).map(([key, { value }]) => [key, value]));
  },
  onUpdate(listener) {
    // This call gives an id rather than a handle, so a handle with a remove function is built for
    // listen. An event can be empty, and is then skipped.
    const id = FirebaseRemoteConfig.addConfigUpdateListener((event) => event && listener(event.updatedKeys));
    const remove = async () => FirebaseRemoteConfig.removeConfigUpdateListener({ id: await id });
    return listen(id.then(() => ({ remove })));
  },
};
