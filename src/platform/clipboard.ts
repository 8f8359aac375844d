export interface ClipboardPort {
  /** Fails when the phone refuses. */
  write(text: string): Promise<void>;
}
