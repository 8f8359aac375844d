export interface TimeSourcePort {
  /** Answers are rounded down to a multiple of this. */
  readonly cutToMs: number;
  /** The server's time, in epoch milliseconds. */
  ask(): Promise<number>;
  /** Called when the sandbox's clock was moved, so that it has to be asked again. Never called on a phone. */
  onSet(listener: () => void): () => void;
}
