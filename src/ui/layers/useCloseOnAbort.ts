import { useEffect, useEffectEvent } from 'react';

/** Calls `onClose` when `until` is aborted, for popups that are no longer needed then. */
export function useCloseOnAbort(until: AbortSignal | undefined, onClose: () => void): void {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (until?.aborted) return close();
    const onAbort = () => close();
    until?.addEventListener('abort', onAbort);
    return () => until?.removeEventListener('abort', onAbort);
  }, [until]);
}
