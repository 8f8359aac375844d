import { useCallback, useEffect, useRef } from 'react';

/** For what has to end with the view: its signal is aborted when the view goes. */
export function useLife(): () => AbortSignal {
  const life = useRef(new AbortController());
  useEffect(() => {
    if (life.current.signal.aborted) life.current = new AbortController();
    return () => life.current.abort();
  }, []);
  return useCallback(() => life.current.signal, []);
}
