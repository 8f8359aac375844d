import { App } from '@capacitor/app';
import { Device } from '@capacitor/device';
import type { DevicePort } from '../device.ts';

export const device: DevicePort = {
  installationId: async () => (await Device.getId()).identifier,
  async packageInfo() {
    const { name, id, version, build } = await App.getInfo();
    return {
      appName: name,
      packageName: id,
      version,
      buildNumber: build,
      // The plug-in does not have these two, and nothing in the app reads them.
      buildSignature: '',
      installerStore: null,
    };
  },
};
