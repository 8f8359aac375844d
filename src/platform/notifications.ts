import type { Notice } from '../models/noticeOf.ts';

export interface NotificationChannel {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly importance: 'high' | 'max';
  /** A file in the phone's own part of the app; without it the phone's usual sound. */
  readonly sound?: string;
}

/** The phone's notifications. */
export interface NotificationsPort {
  /** One that is there already takes the new name. */
  createChannels(channels: readonly NotificationChannel[]): Promise<void>;
  /** In place of the one before. Never asks the player for the right to. */
  show(notice: Notice): Promise<void>;
  /** Takes down all of this app. */
  clear(): Promise<void>;
  /** Also the tap that starts the app. */
  onTap(listener: (payload: string) => void): () => void;
}
