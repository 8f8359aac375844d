/** What the phone keeps for the app and could do without. */
export interface TemporaryFilesPort {
  clear(): Promise<void>;
}
