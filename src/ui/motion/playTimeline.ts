import { startStopwatch } from '../../value/stopwatch.ts';
import { lengthOf, type Timeline } from './timeline.ts';

export interface PlayOptions {
  readonly onFrame: (time: number) => void;
  /** Comes once, however late: a phone that slept wakes up after the end. */
  readonly onFinished?: (() => void) | undefined;
  /** Before it starts; the first values are shown meanwhile. */
  readonly delayMs?: number | undefined;
  /** A timeline that nobody sees draws no frames, but its time goes on. */
  readonly isSeen?: () => boolean;
}

/** How often one that is out of sight looks whether it is seen again, and whether it is over. */
const UNSEEN_STEP_MS = 250;

/** Runs a timeline from its start. Returns how to stop it. */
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
