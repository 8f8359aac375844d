import { Device } from '@capacitor/device';
import type { FingerprintPort } from '../fingerprint.ts';

/** Android gives the app one name for this phone, which a new installation does not change. The backend knows it too. */
export const fingerprint: FingerprintPort = {
  init: async () => {},
  async get() {
    const { identifier } = await Device.getId();
    return { visitorId: identifier, requestId: identifier };
  },
};
