import { copy } from '../../value/value.ts';
import type { RefreshTokenResponse, SignInUpUser } from './sessionRecords.ts';

interface SessionState {
  /** Undefined until the store has been read, null while nobody is signed in. */
  readonly session: SignInUpUser | null | undefined;
  /** When it was received, by the phone's clock. Only known of one from this run. */
  readonly gotAt?: number;
  /** The server gave no new token for it. The present one may be good until it ends. */
  readonly isFinal?: boolean;
}

export type SessionEvent =
  | { readonly type: 'read from the store'; readonly session: SignInUpUser | null }
  | { readonly type: 'signed in'; readonly session: SignInUpUser; readonly at: number }
  | { readonly type: 'renewed'; readonly tokens: RefreshTokenResponse; readonly at: number }
  | { readonly type: 'renewal refused' }
  | { readonly type: 'signed out' };

export const nothingKnown: SessionState = { session: undefined };

export function sessionAfter(state: SessionState, event: SessionEvent): SessionState {
  switch (event.type) {
    case 'read from the store':
      return { session: event.session };
    case 'signed in':
      return { session: event.session, gotAt: event.at };
    case 'renewed': {
      const { accessToken, refreshToken, expiresInSeconds, expiresAt } = event.tokens;
      const tokens = { accessToken, refreshToken, expiresInSeconds, expiresAt };
      return state.session ? { session: copy(state.session, tokens), gotAt: event.at } : state;
    }
    case 'renewal refused':
      return { ...state, isFinal: true };
    case 'signed out':
      return { session: null };
  }
}

interface Clocks {
  /** The right time, as far as it is known. */
  readonly now: number;
  /** What the phone's clock says. */
  readonly clock: number;
  /** Seconds before its end at which a token is renewed. */
  readonly window: number;
}

/** Whether a session has to be renewed before a request may leave with it. */
export function needsRenewal(
  { session, gotAt, isFinal }: SessionState & { readonly session: SignInUpUser },
  { now, clock, window }: Clocks,
  refusedToken?: string,
): boolean {
  if (session.accessToken === refusedToken) return true;
  if (isFinal) return false;
  // With a clock that is wrong by a day every session looks expired. Its age is right all the same, and
  // goes on while the phone sleeps, which a web view's monotonic clock does not.
  const age = gotAt === undefined ? -1 : clock - gotAt;
  if (age >= 0 && age < session.expiresInSeconds * 500) return false;
  return session.expiresAt.epochMilliseconds < now + window * 1000;
}
