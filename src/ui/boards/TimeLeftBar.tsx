import { useEffect, useState } from 'react';
import { startStopwatch } from '../../value/stopwatch.ts';
import { AnimatedProgressBar } from './AnimatedProgressBar.tsx';

interface TimeLeftBarProps {
  /** How much of the time has passed already, from 0 to 1; below 0 the bar is empty. */
  readonly start: number;
  /** Until it is full. */
  readonly durationMs: number;
  readonly color?: string;
  readonly className?: string;
}

const STEP_MS = 1000;

/** Fills up while time passes. It moves once a second, since smaller steps are not visible and cost frames. */
export function TimeLeftBar({ start, durationMs, ...look }: TimeLeftBarProps) {
  const [passed, setPassed] = useState(0);
  useEffect(() => {
    const elapsed = startStopwatch();
    const move = () => {
      const time = Math.min(durationMs, elapsed() + STEP_MS);
      setPassed(time);
      if (time === durationMs) clearInterval(timer);
    };
    const timer = setInterval(move, STEP_MS);
    move();
    return () => clearInterval(timer);
  }, [durationMs]);

  const share = durationMs > 0 ? passed / durationMs : 1;
  // Only for short times is a step larger than a pixel, and worth animating.
  const isShort = durationMs < 60 * STEP_MS;
  return (
    <AnimatedProgressBar
      fraction={start < 0 ? 0 : start + (1 - start) * share}
      durationMs={isShort ? STEP_MS : 0}
      {...look}
    />
  );
}
