export interface CrashReporterPort {
  collect(): Promise<void>;
  /** For errors that the app survives. Callers need not wait. */
  record(error: Error): Promise<void>;
  setUserIdentifier(id: string): Promise<void>;
}
