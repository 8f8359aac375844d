import { useEffect, useEffectEvent } from 'react';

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
