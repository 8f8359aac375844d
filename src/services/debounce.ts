const debounceTimers = new Map<string, ReturnType<typeof setTimeout>>();

/** Runs `action` after `delay` milliseconds, unless the tag is used again by then. Without a delay it runs at once. */
export function debounce(tag: string, delay: number, action: () => void): void {
  cancelDebounce(tag);
  if (delay === 0) {
    action();
    return;
  }
  const timer = setTimeout(() => {
    debounceTimers.delete(tag);
    action();
  }, delay);
  debounceTimers.set(tag, timer);
}

function cancelDebounce(tag: string): void {
  clearTimeout(debounceTimers.get(tag));
  debounceTimers.delete(tag);
}
