import { stateProvider } from '../container/providers.ts';

/** What came of a check. It never fails. */
export type SessionCheck =
  | { readonly kind: 'signedOut' }
  | { readonly kind: 'kept' }
  | { readonly kind: 'renewed' }
  /** The server has said twice that this session gets no new token. The present one may still be good. */
  | { readonly kind: 'refused' }
  | { readonly kind: 'outage'; readonly failure: unknown };

export interface SessionGate {
  /**
   * Renews the session when it is due, or when `refusedToken` is the one it holds. Answers at once when
   * there is nothing to wait for, so that the request leaves in the same turn as the tap.
   */
  check(refusedToken?: string): SessionCheck | Promise<SessionCheck>;
  /** The server has ended the session. `report` goes out with the event. Signs out at once, and never fails. */
  end(report: Readonly<Record<string, string | boolean>>): Promise<void>;
}

const nobodyIsSignedIn: SessionGate = {
  check: () => ({ kind: 'signedOut' }),
  end: async () => {},
};

/** Set to the session manager at the start of the app. */
export const sessionGateProvider = stateProvider('sessionGateProvider', () => nobodyIsSignedIn, {
  keepAlive: true,
  belongsTo: 'phone',
});
