import { useEffect, useState } from 'react';
import { startStopwatch } from '../../value/stopwatch.ts';

/** Whole seconds from `total` down to 0, also in the background. `isOver`: starts only with `restart`. */
export function useCountdown(
  total: number,
  isOver = false,
): { readonly left: number; readonly restart: () => void } {
  const [elapsed, setElapsed] = useState(startStopwatch);
  const [passed, setPassed] = useState(isOver ? total : 0);
  const left = Math.max(0, total - passed);

  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(
      // The timer may fire slightly too early.
      () => setPassed((before) => Math.max(before + 1, Math.floor(elapsed() / 1000))),
      (passed + 1) * 1000 - elapsed(),
    );
    return () => clearTimeout(timer);
  }, [elapsed, passed, left]);

  const restart = () => {
    setElapsed(startStopwatch);
    setPassed(0);
  };
  return { left, restart };
}
