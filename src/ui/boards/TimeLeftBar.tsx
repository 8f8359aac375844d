import { useEffect, useState } from 'react';
import { AnimatedProgressBar } from './AnimatedProgressBar.tsx';

interface TimeLeftBarProps {
  /** How much of the time has passed already, from 0 to 1; below 0 the bar is empty. */
  readonly start: number;
  /** Milliseconds until it is full. */
  readonly duration: number;
  readonly color?: string;
  readonly className?: string;
}

const SECOND = 1000;

/** Fills up while time passes. A second is a step that nobody sees, so it moves no more often than that. */
export function TimeLeftBar({ start, duration, ...look }: TimeLeftBarProps) {
  const [passed, setPassed] = useState(0);
  useEffect(() => {
    const begin = Date.now();
    const move = () => {
      const time = Math.min(duration, Date.now() - begin + SECOND);
      setPassed(time);
      if (time === duration) clearInterval(timer);
    };
    const timer = setInterval(move, SECOND);
    move();
    return () => clearInterval(timer);
  }, [duration]);

  const share = duration > 0 ? passed / duration : 1;
  // A short time is seen to flow, a long one moves by less than a pixel.
  const isShort = duration < 60 * SECOND;
  return (
    <AnimatedProgressBar
      fraction={start < 0 ? 0 : start + (1 - start) * share}
      duration={isShort ? SECOND : 0}
      {...look}
    />
  );
}
