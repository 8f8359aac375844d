const debounceTimers = new Map<string, ReturnType<typeof setTimeout>>();

/** Runs `action` after `delayMs`, unless the tag is used again by then. Without a delay it runs at once. */
export function debounce(tag: string, delayMs: number, action: () => void): void {
  cancelDebounce(tag);
  if (delayMs === 0) {
    action();
    return;
  }
  const timer = setTimeout(() => {
    debounceTimers.delete(tag);
    action();
  }, delayMs);
  debounceTimers.set(tag, timer);
}

function cancelDebounce(tag: string): void {
  clearTimeout(debounceTimers.get(tag));
  debounceTimers.delete(tag);
}
