/*
 * Declares the GraphQL mutations behind sign-in, session renewal and the device fingerprint. Each
 * row ties a name and its variables to the fields asked for and to the kind that reads the answer.
 */
import { Bool, mutation, Str } from '../api/operationRow.ts';
import { anything, constant, inside, secret, whole } from '../models/kit/kinds.ts';
import { RefreshTokenOpts, RequestOTPForSignInUpOpts, SignInUpUserOpts } from '../models/signInInputs.ts';
import { TarvelinUser } from '../models/user.ts';

/**
 * The answer passes through unread here. The session manager wraps this row with
 * RefreshTokenResponse.read, so the fields selected must cover that record.
 */
export const refreshToken = mutation(
  'refreshToken',
  { opts: RefreshTokenOpts },
  `
    refreshToken(opts: $opts) {
      accessToken
      refreshToken
      expiresInSeconds
      expiresAt
      authenticatedAt
    }
  `,
  anything,
  { repeatable: true, isOpen: true },
);

/** Answers how often the code may still be sent again. */
export const requestOTPForSignInUp = mutation(
  'requestOTPForSignInUp',
  { opts: RequestOTPForSignInUpOpts },
  'requestOTPForSignInUp(opts: $opts) { retriesLeft resendsLeft isUserExist }',
  inside('resendsLeft', whole),
  { isOpen: true },
);

/**
 * Selects the six fields of the SignInUpUser record. idToken and isNewUser come from here alone,
 * since a renewal does not return them.
 */
export const signInUpUser = mutation(
  'signInUpUser',
  { opts: SignInUpUserOpts },
  `
    signInUpUser(opts: $opts) {
      idToken
      accessToken
      refreshToken
      isNewUser
      expiresInSeconds
      expiresAt
    }
  `,
  anything,
  { isOpen: true },
);

export const updateFingerprint = mutation(
  'updateFingerprint',
  { fingerprint: secret(Str), forceCheckFingerprint: constant(Bool, null) },
  `
    updateFingerprint(fingerprint: $fingerprint, forceCheckFingerprint: $forceCheckFingerprint) {
      id
      fingerprint
    }
  `,
  TarvelinUser,
  { repeatable: true, asksInEnglish: true },
);
