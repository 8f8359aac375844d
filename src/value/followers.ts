/** Those who want to be told of something. One may leave while the others are still being told. */
export function createFollowers<News extends readonly unknown[] = []>() {
  const all = new Set<(...news: News) => void>();
  return {
    tell(...news: News): void {
      for (const tell of [...all]) tell(...news);
    },
    /** Returns how to leave. */
    follow(tell: (...news: News) => void): () => void {
      all.add(tell);
      return () => {
        all.delete(tell);
      };
    },
  };
}
