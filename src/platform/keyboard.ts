export interface KeyboardPort {
  /** Told how much of the screen the keyboard covers, in its own pixels; 0 when it is down. */
  onHeightChange(listener: (height: number) => void): () => void;
  /** A focus set by code does not bring the keyboard up in a phone's web view. */
  show(): Promise<void>;
}
