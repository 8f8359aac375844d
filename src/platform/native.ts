/** The app's own native code: one message and one reply for each call. */
export interface NativePort {
  /** [value], [code, message, details], or null when nothing answers on this channel. */
  send(channel: string, message: readonly unknown[] | null): Promise<readonly unknown[] | null>;
}
