export interface TimeSourcePort {
  /** What it answers is cut to a multiple of this. */
  readonly cutToMs: number;
  /** Asks a clock that is right, in epoch milliseconds. */
  ask(): Promise<number>;
  /** Told when that clock was set, so that it has to be asked again. A real one never is. */
  onSet(listener: () => void): () => void;
}
