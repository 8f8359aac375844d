import { anything, constant, maybe, or, secret, text } from './kit/kinds.ts';
import { record } from './kit/record.ts';

/** What the app sends to sign in and to stay signed in. Apart from the other inputs, which its start does not need. */

const never = constant(anything, null);
const provider = constant(text, 'DOZID_AUTH');

export const RefreshTokenOpts = record('RefreshTokenOpts', () => ({
  refreshToken: secret(text),
  deviceIdentifier: text,
  provider,
}));

export const RequestOTPForSignInUpOpts = record('RequestOTPForSignInUpOpts', () => ({
  phoneNumber: secret(text),
  deviceIdentifier: text,
  provider,
}));

export const UserMetadataOpts = record('UserMetadataOpts', () => ({
  attributionData: constant(text, 'direct'),
  installedApps: never,
}));

export const SignInUpUserOpts = record('SignInUpUserOpts', () => ({
  phoneNumber: secret(text),
  deviceIdentifier: text,
  verificationCode: secret(text),
  provider,
  referralCode: secret(maybe(text)),
  metadata: or(UserMetadataOpts, {}),
  fingerprint: secret(maybe(text)),
  forceCheckFingerprint: never,
}));
