export type LogLevel = 'debug' | 'info' | 'warning' | 'error';
export type Attributes = Readonly<Record<string, string | number | boolean | null | undefined>>;

interface MeasuredDuration {
  readonly startTime: number;
  readonly duration: number;
  readonly context: Attributes;
}

/** What real users meet: the views they open, what they do there, and how long it takes. */
export interface RumPort {
  startView(name: string): void;
  /** A named moment of the present view. */
  addTiming(name: string): void;
  addAction(name: string, attributes?: Attributes): void;
  addError(error: unknown, attributes?: Attributes): void;
  /** Starts measuring a duration, which ends with the stop for the same key. */
  startResource(key: string, attributes?: Attributes): void;
  stopResource(key: string): void;
  stopResourceWithError(key: string, error: unknown): void;
  /** A duration that was measured already. Times are milliseconds, and `startTime` counts from 1970. */
  addDuration(key: string, measured: MeasuredDuration): void;
  setUser(user: { id: string; extra?: Attributes }): void;
}

export interface MonitoringPort {
  /**
   * Joins the service and says which of its two halves are switched on. `clean` takes out what names a person, for errors
   * that the service finds by itself.
   */
  attach(clean: (text: string) => string): Promise<{ readonly rum: boolean; readonly logs: boolean }>;
  /** `atMs`: when the line was written, in epoch milliseconds. Absent: now. */
  log(level: LogLevel, message: string, stack?: string, atMs?: number): void;
  readonly rum: RumPort;
}
