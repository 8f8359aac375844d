export interface KeyboardPort {
  /** Called with the height of the keyboard in CSS pixels, 0 when it is down. */
  onHeightChange(listener: (height: number) => void): () => void;
  /** A focus set by code does not bring the keyboard up in a phone's web view. */
  show(): Promise<void>;
}
