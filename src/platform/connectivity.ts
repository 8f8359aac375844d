export interface ConnectivityPort {
  /** Begins with the present state. */
  follow(tell: (isOnline: boolean) => void): () => void;
}
