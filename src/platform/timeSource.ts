export interface TimeSourcePort {
  /** Asks a clock that is right, in epoch milliseconds. */
  ask(): Promise<number>;
}
