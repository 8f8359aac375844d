import { useCallback, useEffect, useRef } from 'react';

/** Gives a signal that is aborted when the view unmounts. */
export function useUnmountSignal(): () => AbortSignal {
  const life = useRef(new AbortController());
  useEffect(() => {
    if (life.current.signal.aborted) life.current = new AbortController();
    return () => life.current.abort();
  }, []);
  return useCallback(() => life.current.signal, []);
}
