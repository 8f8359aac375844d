/** What is seen of a list whose rows all have one height. All lengths in one unit. */
export interface PlayersWindow {
  /** How much of the list is scrolled above the upper edge; negative while the list begins below it. */
  readonly offset: number;
  readonly height: number;
  readonly row: number;
}

/** Rows are drawn and removed in blocks, so that most frames of a scroll change nothing. */
export const BLOCK_ROWS = 4;
/** Drawn beyond both edges, so that a fast scroll does not come to the end of what is drawn. */
const RESERVE_BLOCKS = 2;

/** The rows to draw, the last one excluded: those in sight and some more on both sides. */
export function drawnRows({ offset, height, row }: PlayersWindow, count: number): readonly [number, number] {
  const block = (length: number) => Math.floor(length / row / BLOCK_ROWS);
  const within = (index: number) => Math.min(count, Math.max(0, index));
  return [
    within((block(offset) - RESERVE_BLOCKS) * BLOCK_ROWS),
    within((block(offset + height) + 1 + RESERVE_BLOCKS) * BLOCK_ROWS),
  ];
}

export type RowPlace = 'above' | 'inSight' | 'below';

/** Scroll positions are not exact. */
const TOLERANCE_ROWS = 0.01;

export function placeOfRow({ offset, height, row }: PlayersWindow, index: number): RowPlace {
  if (offset / row > index + TOLERANCE_ROWS) return 'above';
  return (offset + height) / row < index + 1 - TOLERANCE_ROWS ? 'below' : 'inSight';
}

/** So many of the first rows are found without help. */
const ROWS_NEAR_TOP = 7;

/** Whether the player needs a key that leads to their own row. */
export const needsWayToRow = (place: RowPlace, index: number, wasInSight: boolean): boolean =>
  index >= 0 && (place === 'above' || (place === 'below' && (wasInSight || index >= ROWS_NEAR_TOP)));
