import { needs, type PageRows } from '../navigation/pages.ts';
import { textOr } from '../navigation/paramKinds.ts';

export const authPages = {
  signIn: {
    path: '/signInScreen',
    params: { referralCode: textOr(''), referrerUserName: textOr('') },
    load: () => import('./SignInScreen.tsx'),
  },
  fingerPrintErrorScreen: {
    parent: 'signIn',
    path: 'fingerPrintErrorScreen',
    params: { message: textOr('Something went wrong, Please try again') },
    load: () => import('./DeviceRefusalScreen.tsx'),
  },
  otp: {
    parent: 'signIn',
    path: 'otpScreen',
    // Addresses are known to the monitoring.
    extra: needs<{ phoneNumber: string }>(),
    load: () => import('./OtpVerificationScreen.tsx'),
  },
} as const satisfies PageRows;
