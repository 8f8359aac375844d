export interface AppLifePort {
  /** Told when the app comes to the front or leaves it, and first of all if it is away already. */
  onForegroundChange(listener: (isInForeground: boolean) => void): () => void;
  /** While somebody listens, the Back key does nothing by itself. */
  onBack(listener: () => void): () => void;
  /** Puts the app into the background, as Back on the first page does. */
  leave(): Promise<void>;
}
