export interface FoldPort {
  /** Whether the display has a fold or a hinge, from now on. */
  follow(tell: (hasFold: boolean) => void): () => void;
}
