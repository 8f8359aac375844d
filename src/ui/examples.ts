import type { ReactNode } from 'react';

/** What the gallery's switches say. A piece that has such a state shows it. */
export interface Switches {
  readonly busy: boolean;
  readonly disabled: boolean;
  readonly empty: boolean;
  readonly failed: boolean;
  /** The slider's place, in milliseconds, for pieces that move along a timeline. */
  readonly time: number;
  /** The text as it is, or a long one in Hindi. */
  readonly words: (english: string) => string;
}

/**
 * The states of a piece by their names. A file `Piece.examples.tsx` beside the piece exports them as its
 * default, and the gallery finds it.
 */
export type Examples = Readonly<Record<string, (switches: Switches) => ReactNode>>;
