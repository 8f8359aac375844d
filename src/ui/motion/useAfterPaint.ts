import { useLayoutEffect, useState } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';

/** Gives a changed value one frame later, for views that are heavy to draw and less urgent than the rest. */
export function useAfterPaint<T extends object>(value: T): T {
  const [shown, setShown] = useState(value);
  useLayoutEffect(() => (value === shown ? undefined : afterPaint(() => setShown(value))), [value, shown]);
  return shown;
}
