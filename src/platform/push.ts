import type { PushMessage } from '../models/noticeOf.ts';

/** Messages for this phone alone. */
export interface PushPort {
  /** The token by which the backend reaches this phone. Created if there is none. */
  token(): Promise<string>;
  /** Resolves once the token no longer works. */
  deleteToken(): Promise<void>;
  /** The phone changes it now and then. */
  onToken(listener: (token: string) => void): () => void;
  /** Those that come while the app is in front. All others the phone shows by itself. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** A tap on a message that Android has drawn, also on the one that starts the app. */
  onTap(listener: (payload: string) => void): () => void;
}
