/** Who handles the Back key. Of several handlers with the same owner the top one is called, usually the newest. */
export function createBackKeys() {
  const keys = new Map<string, readonly (() => void)[]>();
  return {
    of: (owner: string) => keys.get(owner)?.at(-1),
    /** Until the returned function is called, Back only calls `take`. */
    take(owner: string, take: () => void, place?: { readonly isBelowOthers: boolean }): () => void {
      const present = keys.get(owner) ?? [];
      keys.set(owner, place?.isBelowOthers ? [take, ...present] : [...present, take]);
      return () => {
        const others = keys.get(owner)?.filter((other) => other !== take) ?? [];
        if (others.length > 0) keys.set(owner, others);
        else keys.delete(owner);
      };
    },
  };
}
