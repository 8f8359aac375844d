/** A set of callbacks. One that unsubscribes while they are being called is skipped. */
export function createListeners<News extends readonly unknown[] = []>() {
  const all = new Set<(...news: News) => void>();
  return {
    notify(...news: News): void {
      for (const listener of [...all]) if (all.has(listener)) listener(...news);
    },
    /** Returns a function that unsubscribes. */
    subscribe(listener: (...news: News) => void): () => void {
      all.add(listener);
      return () => {
        all.delete(listener);
      };
    },
  };
}
