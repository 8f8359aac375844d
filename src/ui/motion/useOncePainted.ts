import { useLayoutEffect, useState } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';

/** Follows a value once all else that it changes is painted. For what is much to draw and not looked at first. */
export function useOncePainted<T extends object>(value: T): T {
  const [shown, setShown] = useState(value);
  useLayoutEffect(() => (value === shown ? undefined : afterPaint(() => setShown(value))), [value, shown]);
  return shown;
}
