/**
 * What the app uses and web views since version 111 may lack, with the version that brought it. Android 7 gets
 * none after 119.
 */
// 144: Temporal
import './temporal.ts';

// 126
URL.parse ??= (address, base) => {
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
};

// 116
AbortSignal.any ??= (signals) => {
  const combined = new AbortController();
  for (const signal of signals) {
    const abort = () => combined.abort(signal.reason);
    if (signal.aborted) abort();
    else signal.addEventListener('abort', abort, { signal: combined.signal });
  }
  return combined.signal;
};
