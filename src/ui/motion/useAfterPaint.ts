import { useEffect, useState } from 'react';
import { afterPaint } from '../../services/afterPaint.ts';

/** The value as it was painted last. For what is much to draw: it follows a frame later, so that the rest answers. */
export function useAfterPaint<T>(value: T): T {
  const [painted, setPainted] = useState(value);
  useEffect(() => afterPaint(() => setPainted(value)), [value]);
  return painted;
}
