import { useEffect, useEffectEvent, useRef } from 'react';

/** For what lies over a page: it closes by itself once the page has moved on. */
export function useUntil(until: AbortSignal | undefined, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (until?.aborted) return close();
    const onAbort = () => close();
    until?.addEventListener('abort', onAbort);
    return () => until?.removeEventListener('abort', onAbort);
  }, [until]);
}

/** Lasts as long as the view. */
export function useLife(): () => AbortSignal {
  const life = useRef(new AbortController());
  useEffect(() => {
    if (life.current.signal.aborted) life.current = new AbortController();
    return () => life.current.abort();
  }, []);
  return () => life.current.signal;
}
