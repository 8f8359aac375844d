import { startStopwatch } from '../../value/stopwatch.ts';
import { lengthOf, type Timeline } from './timeline.ts';

export interface PlayOptions {
  readonly onFrame: (time: number) => void;
  /** Called once, possibly late: a phone that slept may wake up after the end. */
  readonly onFinished?: (() => void) | undefined;
  /** Before it starts; the first values are shown meanwhile. */
  readonly delayMs?: number | undefined;
  /** While it returns false, no frames are drawn, but the time goes on. */
  readonly isSeen?: () => boolean;
}

/** How often an unseen timeline checks whether it is visible again or over. */
const UNSEEN_STEP_MS = 250;

/** Runs a timeline from its start. Returns a function that stops it. */
export function playTimeline(timeline: Timeline, options: PlayOptions): () => void {
  const { onFrame, onFinished, delayMs = 0, isSeen = () => true } = options;
  const length = lengthOf(timeline);
  const elapsed = startStopwatch();
  let frame = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const step = () => {
    const time = Math.max(0, elapsed() - delayMs);
    const isOver = time >= length;
    const seen = isSeen();
    if (seen || isOver) onFrame(Math.min(time, length));
    if (isOver) onFinished?.();
    else if (seen) frame = requestAnimationFrame(step);
    else timer = setTimeout(step, UNSEEN_STEP_MS);
  };
  step();
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
