export interface ConnectivityPort {
  /** Begins with the present state. */
  subscribe(listener: (isOnline: boolean) => void): () => void;
}
