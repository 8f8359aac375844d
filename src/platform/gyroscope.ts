/** By how many radians the phone was turned. Positive when the side that its holder sees there sinks. */
export interface PhoneTurn {
  readonly right: number;
  readonly down: number;
}

export interface GyroscopePort {
  /** Calls with how far the phone has turned since the last call. `onMissing`: it has no such sensor. */
  subscribe(listener: (turn: PhoneTurn) => void, onMissing: () => void): () => void;
}
