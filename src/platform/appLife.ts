export interface AppLifePort {
  /** Told when the app comes to the front or leaves it. */
  onForegroundChange(tell: (isInForeground: boolean) => void): () => void;
  /** While somebody listens, the Back key does nothing by itself. */
  onBack(tell: () => void): () => void;
  /** Puts the app into the background, as Back on the first page does. */
  leave(): Promise<void>;
}
