export type Orientation = 'portrait' | 'landscape';

export interface OrientationPort {
  /** Turns the screen if it has to. "any" follows the hand. */
  allow(orientation: Orientation | 'any'): Promise<void>;
  /** Begins with the present orientation. */
  subscribe(listener: (orientation: Orientation) => void): () => void;
}
