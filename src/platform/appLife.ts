export interface AppLifePort {
  /** Called when the app comes to the front or leaves it, and at once if it is in the background. */
  onForegroundChange(listener: (isInForeground: boolean) => void): () => void;
  /** While there is a listener, the Back key does nothing by itself. */
  onBack(listener: () => void): () => void;
  /** Puts the app into the background, as Back on the first page does. */
  leave(): Promise<void>;
}
