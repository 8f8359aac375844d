import { useEffect, useState } from 'react';

/** Whole seconds from `total` down to 0, also while the player reads a message elsewhere. `isOver`: only once it is restarted. */
export function useCountdown(
  total: number,
  isOver = false,
): { readonly left: number; readonly restart: () => void } {
  const [begun, setBegun] = useState(() => Date.now());
  const [passed, setPassed] = useState(isOver ? total : 0);
  const left = Math.max(0, total - passed);

  useEffect(() => {
    if (left === 0) return;
    const untilNext = begun + (passed + 1) * 1000 - Date.now();
    const timer = setTimeout(
      () => {
        // The phone's clock may have been set back meanwhile.
        setPassed((before) => Math.max(before + 1, Math.floor((Date.now() - begun) / 1000)));
      },
      Math.min(Math.max(untilNext, 0), 1000),
    );
    return () => clearTimeout(timer);
  }, [begun, passed, left]);

  const restart = () => {
    setBegun(Date.now());
    setPassed(0);
  };
  return { left, restart };
}
