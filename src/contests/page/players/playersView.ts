/** What is seen of a list whose rows all have one height. All lengths in one unit. */
export interface PlayersWindow {
  /** How much of the list has gone above the upper edge; below 0 while it has not come up there yet. */
  readonly offset: number;
  readonly height: number;
  readonly row: number;
}

/** Rows come and go a few at once, so that most frames of a scroll change nothing and none changes much. */
export const BLOCK = 4;
/** In blocks. A fast finger must not come to the end of what is drawn. */
const RESERVE = 2;

/** The rows to draw, the last one excluded: those in sight and some more on both sides. */
export function drawnRows({ offset, height, row }: PlayersWindow, count: number): readonly [number, number] {
  const block = (length: number) => Math.floor(length / row / BLOCK);
  const within = (index: number) => Math.min(count, Math.max(0, index));
  return [within((block(offset) - RESERVE) * BLOCK), within((block(offset + height) + 1 + RESERVE) * BLOCK)];
}

export type RowPlace = 'above' | 'inSight' | 'below';

/** Of a row. Scroll positions are not exact. */
const TOLERANCE = 0.01;

export function placeOfRow({ offset, height, row }: PlayersWindow, index: number): RowPlace {
  if (offset / row > index + TOLERANCE) return 'above';
  return (offset + height) / row < index + 1 - TOLERANCE ? 'below' : 'inSight';
}

/** Whoever is among the first finds himself without help, until his row has left the screen. */
const FIRST = 7;

export const isLost = (place: RowPlace, index: number, wasInSight: boolean): boolean =>
  index >= 0 && place !== 'inSight' && (wasInSight || index >= FIRST);
