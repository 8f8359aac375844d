/** Hands on the first item at once, and of those that follow within `everyMs` only the last. */
export function spaced<T>(everyMs: number, listener: (item: T) => void) {
  let waiting: { readonly item: T } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const handOn = (item: T) => {
    timer = setTimeout(() => {
      const last = waiting;
      waiting = undefined;
      timer = undefined;
      if (last) handOn(last.item);
    }, everyMs);
    listener(item);
  };
  return {
    take(item: T): void {
      if (timer === undefined) handOn(item);
      else waiting = { item };
    },
    stop(): void {
      clearTimeout(timer);
      waiting = undefined;
    },
  };
}
