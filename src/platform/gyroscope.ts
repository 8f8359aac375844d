/** By how many radians the phone was turned. Positive when the side that its holder sees there sinks. */
export interface PhoneTurn {
  readonly right: number;
  readonly down: number;
}

export interface GyroscopePort {
  /** Tells each time how far the phone has turned since the last. `onMissing`: it cannot feel how it is held. */
  subscribe(listener: (turn: PhoneTurn) => void, onMissing: () => void): () => void;
}
