import type { PushMessage } from '../models/noticeOf.ts';

/** Messages for this phone alone. */
export interface PushPort {
  /** By which the backend reaches this phone. The phone makes one if there is none. */
  token(): Promise<string>;
  /** Settles once nobody can reach the phone by it any more. */
  deleteToken(): Promise<void>;
  /** The phone changes it now and then. */
  onToken(listener: (token: string) => void): () => void;
  /** Those that come while the app is in front. All others the phone shows by itself. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** A tap on a message that Android has drawn, also on the one that starts the app. */
  onTap(listener: (payload: string) => void): () => void;
}
