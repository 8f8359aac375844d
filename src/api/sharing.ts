interface SharedRequest<T> {
  readonly answer: Promise<T>;
  readonly stop: AbortController;
  listeners: number;
}

interface Share<T> {
  readonly answer: Promise<T>;
  /** Call it once, whatever came of it. The last one to leave aborts the request. */
  leave(): void;
}

/** Lets equal requests that are under way at the same time share one answer. */
export function createSharing<T>() {
  const requests = new Map<string, SharedRequest<T>>();
  return (key: string, start: (signal: AbortSignal) => Promise<T>): Share<T> => {
    let request = requests.get(key);
    if (!request) {
      const stop = new AbortController();
      request = { answer: start(stop.signal), stop, listeners: 0 };
      requests.set(key, request);
    }
    const joined = request;
    joined.listeners += 1;
    return {
      answer: joined.answer,
      leave() {
        joined.listeners -= 1;
        if (joined.listeners > 0) return;
        if (requests.get(key) === joined) requests.delete(key);
        joined.stop.abort();
      },
    };
  };
}
