/** Callbacks that want to hear of something. One may leave while the others are still being called. */
export function createListeners<News extends readonly unknown[] = []>() {
  const all = new Set<(...news: News) => void>();
  return {
    notify(...news: News): void {
      for (const listener of [...all]) listener(...news);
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
