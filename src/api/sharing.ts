interface Flight<T> {
  readonly answer: Promise<T>;
  readonly stop: AbortController;
  listeners: number;
}

interface Joined<T> {
  readonly answer: Promise<T>;
  /** Call it once, whatever came of it. The last one to leave aborts the request. */
  leave(): void;
}

/** Lets equal requests that are under way at the same time share one answer. */
export function createSharing<T>() {
  const flights = new Map<string, Flight<T>>();
  return (key: string, start: (signal: AbortSignal) => Promise<T>): Joined<T> => {
    let flight = flights.get(key);
    if (!flight) {
      const stop = new AbortController();
      flight = { answer: start(stop.signal), stop, listeners: 0 };
      flights.set(key, flight);
    }
    const joined = flight;
    joined.listeners += 1;
    return {
      answer: joined.answer,
      leave() {
        joined.listeners -= 1;
        if (joined.listeners > 0) return;
        if (flights.get(key) === joined) flights.delete(key);
        joined.stop.abort();
      },
    };
  };
}
