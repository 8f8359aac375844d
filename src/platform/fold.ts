export interface FoldPort {
  /** Whether the display has a fold or a hinge, from now on. */
  subscribe(listener: (hasFold: boolean) => void): () => void;
}
