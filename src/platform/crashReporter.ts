export interface CrashReporterPort {
  collect(): Promise<void>;
  /** The app goes on; nobody waits for this. */
  record(error: Error): Promise<void>;
  setUserIdentifier(id: string): Promise<void>;
}
