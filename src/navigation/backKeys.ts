/** Who wants Back for themselves. Of several with the same owner the top one has the key: the last to come, as a rule. */
export function createBackKeys() {
  const keys = new Map<string, readonly (() => void)[]>();
  return {
    of: (owner: string) => keys.get(owner)?.at(-1),
    /** Until the returned function is called, Back calls `take` and does nothing else. */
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
