import { useLayoutEffect, useState } from 'react';
import { afterPaint } from '../../services/afterPaint.ts';

/** Follows a value once all else that it changes is painted, for a long list below the control that narrows it. */
export function useOncePainted<T extends object>(value: T): T {
  const [shown, setShown] = useState(value);
  useLayoutEffect(() => (value === shown ? undefined : afterPaint(() => setShown(value))), [value, shown]);
  return shown;
}
