import type { Ref } from '../container/ref.ts';
import { authTokenProvider } from '../services/session/authToken.ts';
import { type SessionCheck, sessionGateProvider } from './sessionGate.ts';

/** Remembers which token the server has refused, whichever request learnt it, so that the next check renews it. */
export interface TokenCheck {
  check(): SessionCheck | Promise<SessionCheck>;
  refuse(token: string): void;
  /** The token that requests carry now is known to be refused. */
  isRefused(): boolean;
}

export function createTokenCheck(ref: Ref): TokenCheck {
  let refused: string | undefined;
  const present = () => ref.read(authTokenProvider);
  return {
    check: () => ref.read(sessionGateProvider).check(refused),
    refuse(token) {
      // A late answer to a former token says nothing about the present one.
      if (token !== '' && token === present()) refused = token;
    },
    isRefused: () => refused !== undefined && refused === present(),
  };
}
