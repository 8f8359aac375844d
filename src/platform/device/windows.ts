import type { WindowsPort } from '../windows.ts';

/** Android shows the app in one window. */
export const windows: WindowsPort = {
  ownName: '',
  hold: async () => ({ hadToWait: false, release() {} }),
};
