/** A plug-in's listener starts a moment after it is asked for; this one can be stopped before that. */
export function listen(handle: Promise<{ remove(): Promise<void> }>): () => void {
  // An event source that cannot be had stays silent.
  handle.catch(() => {});
  return () => void handle.then((listener) => listener.remove()).catch(() => {});
}
