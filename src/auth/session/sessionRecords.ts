/*
 * Defines the two shapes in which session tokens arrive: the whole session of a sign-in, and the
 * smaller answer of a renewal that is merged into it. The session store writes and reads the first
 * as JSON.
 */
import { flag, secret, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { time } from '../../models/kit/time.ts';

/** The session: what a sign-in answers, and what the phone keeps between runs. */
export const SignInUpUser = record('SignInUpUser', () => ({
  idToken: secret(text),
  accessToken: secret(text),
  refreshToken: secret(text),
  isNewUser: flag,
  expiresInSeconds: whole,
  expiresAt: time,
}));
export type SignInUpUser = RecordOf<typeof SignInUpUser>;

/**
 * Has no idToken, so a renewed session keeps its old one, by which the store recognises it as the
 * same session.
 */
export const RefreshTokenResponse = record('RefreshTokenResponse', () => ({
  accessToken: secret(text),
  refreshToken: secret(text),
  expiresInSeconds: whole,
  expiresAt: time,
  authenticatedAt: time,
}));
export type RefreshTokenResponse = RecordOf<typeof RefreshTokenResponse>;
