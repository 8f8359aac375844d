interface Throttle<T> {
  give(item: T): void;
  stop(): void;
}

/** Passes the first item to `take` at once, then the latest one at most every `everyMs`. */
export function throttle<T>(everyMs: number, take: (item: T) => void): Throttle<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let latest: { readonly item: T } | undefined;
  const rest = () => {
    timer = setTimeout(() => {
      timer = undefined;
      if (latest) hand(latest.item);
    }, everyMs);
  };
  const hand = (item: T) => {
    latest = undefined;
    rest();
    take(item);
  };
  return {
    give(item) {
      if (timer === undefined) hand(item);
      else latest = { item };
    },
    stop: () => clearTimeout(timer),
  };
}
