import { Notifier } from '../container/notifier.ts';
import { notifierFamily } from '../container/providers.ts';

const AT_MOST_EVERY_MS = 5000;

/** What the stream has told is painted before anything is read anew. */
const AT_LEAST_AFTER_MS = 200;

class ReviewNewsNotifier extends Notifier<number, { readonly contestId: string }> {
  #countedAt = Number.NEGATIVE_INFINITY;
  #timer: ReturnType<typeof setTimeout> | undefined;

  build(): number {
    this.ref.onDispose(() => clearTimeout(this.#timer));
    return 0;
  }

  /** The stream has told something of a contest that is checked. It may be a verdict. */
  notify(): void {
    if (this.#timer !== undefined) return;
    const waitMs = Math.max(AT_LEAST_AFTER_MS, this.#countedAt + AT_MOST_EVERY_MS - performance.now());
    this.#timer = setTimeout(() => {
      this.#timer = undefined;
      this.#countedAt = performance.now();
      this.state += 1;
    }, waitMs);
  }
}

/** Goes up while a contest is checked. What a verdict changes is read anew then. */
export const reviewNewsNotifierProvider = notifierFamily('reviewNewsNotifierProvider', ReviewNewsNotifier);
