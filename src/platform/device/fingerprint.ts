import { Device } from '@capacitor/device';
import type { FingerprintPort } from '../fingerprint.ts';

/** Android gives the app one name for this phone, which a new installation does not change. */
export const fingerprint: FingerprintPort = {
  init: async () => {},
  get: async () => ({ visitorId: (await Device.getId()).identifier, requestId: crypto.randomUUID() }),
};
