import { needs, type PageRows } from '../navigation/pages.ts';
import { oneOfOr } from '../navigation/paramKinds.ts';

/** Why the backend refuses this phone, as `serverPhrases` calls it. */
export const DEVICE_REFUSALS = ['otherAccount', 'otherDevice', 'unknownDevice'] as const;
export type DeviceRefusal = (typeof DEVICE_REFUSALS)[number];

export const authPages = {
  // Its screen comes with the first script.
  signIn: { path: '/signInScreen' },
  fingerPrintErrorScreen: {
    parent: 'signIn',
    path: 'fingerPrintErrorScreen',
    params: { reason: oneOfOr(DEVICE_REFUSALS, undefined) },
    load: () => import('./device/DeviceRefusalScreen.tsx'),
  },
  otp: {
    parent: 'signIn',
    path: 'otpScreen',
    // Addresses are known to the monitoring.
    extra: needs<{ phoneNumber: string }>(),
    load: () => import('./signIn/OtpVerificationScreen.tsx'),
  },
} as const satisfies PageRows;
