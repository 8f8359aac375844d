/** A number, a pair such as an offset, a colour like "#0d99ff", or a matrix. */
export type TimelineValue = number | readonly number[] | `#${string}`;

/** The four numbers of a cubic Bézier, or what gives the progress made at a share of the time. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number] | ((share: number) => number);

/** Begins slowly. */
export const EASE_IN = [0.42, 0, 1, 1] as const satisfies Curve;
/** Ends slowly. */
export const EASE_OUT = [0, 0, 0.58, 1] as const satisfies Curve;
export const EASE_IN_OUT = [0.42, 0, 0.58, 1] as const satisfies Curve;

/** Times are milliseconds from the timeline's start. */
export interface TrackRow<V extends TimelineValue = TimelineValue> {
  readonly from: V;
  readonly to: V;
  readonly start: number;
  readonly end: number;
  /** Without one the speed stays the same. */
  readonly curve?: Curve;
}

/** One row, or several in the order of their times. */
export type Track<V extends TimelineValue = TimelineValue> = TrackRow<V> | readonly TrackRow<V>[];

/** `{ opacity: { from: 0, to: 1, start: 300, end: 600 } }` */
export type Timeline = Readonly<Record<string, Track>>;

export const rowsOf = <V extends TimelineValue>(track: Track<V>): readonly TrackRow<V>[] =>
  'from' in track ? [track] : track;

/** The first value before the track starts, the last one after its end, the earlier one between two rows. */
export function valueAt<V extends TimelineValue>(track: Track<V>, time: number): V {
  const rows = rowsOf(track);
  const row = rows.findLast(({ start }) => start <= time);
  if (!row) return rows[0]!.from;
  if (time >= row.end) return row.to;
  const share = (time - row.start) / (row.end - row.start);
  return between(row.from, row.to, row.curve ? progressOf(row.curve, share) : share);
}

export const lengthOf = (timeline: Timeline): number =>
  Math.max(0, ...Object.values(timeline).flatMap((track) => rowsOf(track).map(({ end }) => end)));

function between<V extends TimelineValue>(from: V, to: V, progress: number): V;
function between(from: TimelineValue, to: TimelineValue, progress: number): TimelineValue {
  const mix = (a: number, b: number) => a + (b - a) * progress;
  if (typeof from === 'number' && typeof to === 'number') return mix(from, to);
  if (typeof from === 'string' && typeof to === 'string') {
    const end = channelsOf(to);
    const mixed = channelsOf(from).map((value, channel) =>
      Math.min(255, Math.max(0, Math.round(mix(value, end[channel]!)))),
    );
    return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
  }
  const [start, end] = [from, to] as readonly (readonly number[])[];
  return start!.map((value, place) => mix(value, end![place]!));
}

/** Red, green, blue and how opaque, each from 0 to 255. */
const channelsOf = (color: string): number[] =>
  [1, 3, 5, 7].map((at) => Number.parseInt(color.slice(at, at + 2) || 'ff', 16));

function progressOf(curve: Curve, share: number): number {
  if (typeof curve === 'function') return curve(share);
  const [x1, y1, x2, y2] = curve;
  const at = (a: number, b: number, t: number) =>
    3 * a * t * (1 - t) ** 2 + 3 * b * t ** 2 * (1 - t) + t ** 3;
  let low = 0;
  let high = 1;
  // The time rises along the curve, so halving finds the place; 20 halvings are finer than any screen.
  for (let step = 0; step < 20; step++) {
    const middle = (low + high) / 2;
    if (at(x1, x2, middle) < share) low = middle;
    else high = middle;
  }
  return at(y1, y2, low);
}
