import { useLayoutEffect, useState } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';

/** True once the view's first frame is painted. Heavy parts that are not visible at first wait for it. */
export function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  // An effect would begin after the paint itself, and so wait for a second one.
  useLayoutEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted;
}
