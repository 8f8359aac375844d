/*
 * Describes the phone to the app, with an installation id that outlasts a reload and a version and
 * build number that settings can change.
 */
import type { DevicePort } from '../device.ts';
import { answerAs, setting } from './phone.ts';

const ID = 'installation';

export const device: DevicePort = {
  installationId: () =>
    answerAs('device', async () => {
      // The setting comes first, then the stored id, then a new one.
      const id = await setting('installationId', localStorage.getItem(ID) ?? crypto.randomUUID());
      localStorage.setItem(ID, id);
      return id;
    }),
  packageInfo: () =>
    answerAs('packageInfo', async () => ({
      appName: 'Tarvelin',
      packageName: 'app.tarvelin.client',
      version: await setting('version', '1.0.0'),
      buildNumber: await setting('buildNumber', '1'),
      buildSignature: '',
      installerStore: null,
    })),
};
