export interface KeyboardPort {
  /** Told how much of the screen the keyboard covers, in its own pixels; 0 when it is down. */
  onHeightChange(tell: (height: number) => void): () => void;
}
