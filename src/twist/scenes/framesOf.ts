import { type Curve, rowsOf, type TimelineValue, type Track } from '../../ui/motion/timeline.ts';

const px = (length: number) => `calc(${length} * var(--px))`;

const written = {
  opacity: String,
  scale: String,
  rotate: (degrees: TimelineValue) => `${degrees}deg`,
  translate: (offset: TimelineValue) => (offset as readonly number[]).map(px).join(' '),
};

const easingOf = (curve: Curve | undefined) => (Array.isArray(curve) ? `cubic-bezier(${curve})` : 'linear');

/**
 * A track as the browser plays it, beside the thread on which the app runs. It only runs for as long as something
 * moves, since each that runs costs a little of every frame.
 */
export function framesOf(property: keyof typeof written, track: Track) {
  const rows = rowsOf(track);
  const delay = rows[0]!.start;
  const duration = Math.max(1, rows.at(-1)!.end - delay);
  const frame = (time: number, value: TimelineValue, easing: string): Keyframe => ({
    offset: (time - delay) / duration,
    [property]: written[property](value),
    easing,
  });
  const frames = rows.flatMap(({ from, to, start, end, curve }) => [
    frame(start, from, easingOf(curve)),
    // It stands until the next row starts.
    frame(end, to, 'step-end'),
  ]);
  frames.at(-1)!.offset = 1;
  return { frames, timing: { delay, duration, fill: 'both' } as const };
}
