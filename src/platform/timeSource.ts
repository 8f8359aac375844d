export interface TimeSourcePort {
  /** Asks a clock that is right, in epoch milliseconds. */
  ask(): Promise<number>;
  /** Told when that clock was set, so that it has to be asked again. A real one never is. */
  onSet(listener: () => void): () => void;
}
