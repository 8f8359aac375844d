/** Callbacks that want to hear of something. One that leaves while they are being called is not called any more. */
export function createListeners<News extends readonly unknown[] = []>() {
  const all = new Set<(...news: News) => void>();
  return {
    notify(...news: News): void {
      for (const listener of [...all]) if (all.has(listener)) listener(...news);
    },
    /** Returns how to stop. */
    subscribe(listener: (...news: News) => void): () => void {
      all.add(listener);
      return () => {
        all.delete(listener);
      };
    },
  };
}
