import { type Curve, rowsOf, type TimelineValue, type Track } from '../../ui/motion/timeline.ts';

const px = (length: number) => `calc(${length} * var(--px))`;

const written = {
  opacity: String,
  scale: String,
  rotate: (degrees: TimelineValue) => `${degrees}deg`,
  translate: (offset: TimelineValue) => (offset as readonly number[]).map(px).join(' '),
};

const easingOf = (curve: Curve | undefined) => (Array.isArray(curve) ? `cubic-bezier(${curve})` : 'linear');

/** A track as the browser plays it, beside the thread on which the app runs. */
export function framesOf(property: keyof typeof written, track: Track, lasts: number): Keyframe[] {
  const frame = (time: number, value: TimelineValue, easing: string): Keyframe => ({
    offset: time / lasts,
    [property]: written[property](value),
    easing,
  });
  const rows = rowsOf(track);
  return [
    frame(0, rows[0]!.from, 'step-end'),
    ...rows.flatMap(({ from, to, start, end, curve }) => [
      frame(start, from, easingOf(curve)),
      // It stands until the next row starts.
      frame(end, to, 'step-end'),
    ]),
    frame(lasts, rows.at(-1)!.to, 'linear'),
  ];
}
