interface Paced<T> {
  give(item: T): void;
  stop(): void;
}

/** Hands on the first item at once, and after that only the latest, at most once in `everyMs`. */
export function paced<T>(everyMs: number, take: (item: T) => void): Paced<T> {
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
