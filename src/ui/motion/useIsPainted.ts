import { useLayoutEffect, useState } from 'react';
import { afterPaint } from '../../services/time/afterPaint.ts';

/** Whether the view has been seen. What is much to draw and not seen at first waits for this. */
export function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  // An effect would begin after the paint itself, and so wait for a second one.
  useLayoutEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted;
}
