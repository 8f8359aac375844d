import { useEffect, useState } from 'react';
import { afterPaint } from '../../services/afterPaint.ts';

/** Whether the view has been seen. What is much to draw and not seen at first waits for this. */
export function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted;
}
