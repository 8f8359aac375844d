/** `atMs`: when it was made, in epoch milliseconds, if it had to wait. */
type Call = (atMs?: number) => void;

const MOST_WAITING = 500;
let waiting: (() => void)[] | undefined;

/** From now on, what the monitoring is told waits: it joins after the first view. */
export function awaitMonitoring(): void {
  waiting = [];
}

/** Makes a call to the monitoring, at once or when that has joined. */
export function tellMonitoring(call: Call): void {
  const atMs = Date.now();
  if (!waiting) call();
  else if (waiting.length < MOST_WAITING) waiting.push(() => call(atMs));
}

/** The monitoring has joined, or never will: then these calls find nobody. */
export function tellWaiting(): void {
  const calls = waiting ?? [];
  waiting = undefined;
  for (const call of calls) call();
}
