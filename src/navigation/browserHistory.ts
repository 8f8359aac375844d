import { afterPaint } from '../services/time/afterPaint.ts';
import type { PagesBeforeReload, Router } from './router.ts';
import { type SavedPage, type Stack, save, topOf, wayBack } from './stack.ts';

interface Entry {
  readonly depth: number;
  readonly pages: readonly SavedPage[];
}

const entryHere = (): Entry | undefined => {
  const state = history.state as Partial<Entry> | null;
  return state && Number.isInteger(state.depth) && Array.isArray(state.pages) ? (state as Entry) : undefined;
};

/** The pages that were open at this address before a reload. */
export function pagesBeforeReload(address: string): PagesBeforeReload | undefined {
  const entry = entryHere();
  return entry && { address, pages: entry.pages };
}

/**
 * Keeps the browser's history equal to the stack of pages, with one entry for each press of Back. So the browser's
 * buttons, the phone's key and the app's own Back do the same. The stack changes first and the history follows a moment
 * later, because going back in a browser is asynchronous.
 */
export function syncHistory(router: Router): () => void {
  let depth = entryHere()?.depth ?? 0;
  let isBusy = false;
  let arrived: (() => void) | undefined;
  const written: string[] = [];

  /**
   * One stack for each history entry: from the first page to the top one, and one more for each layer that Back closes.
   */
  function wanted(): readonly Stack[] {
    const { pages, layers } = router.shown();
    const own = layers.filter(({ pageId }) => pageId === topOf(pages).id);
    return [...wayBack(pages), ...own.map(() => pages)];
  }

  /** While the app loads, the address must keep the page that was asked for. */
  const isWaiting = () => router.isWaiting() && location.pathname !== '/';

  function write(stack: Stack, index: number, isNew: boolean): void {
    const entry: Entry = { depth: index, pages: save(stack) };
    const address = router.addressOf(stack);
    const text = JSON.stringify([address, entry]);
    if (!isNew && written[index] === text) return;
    written[index] = text;
    if (isNew) history.pushState(entry, '', address);
    else history.replaceState(entry, '', address);
  }

  async function sync(): Promise<void> {
    if (isBusy) return;
    isBusy = true;
    // Several changes within a frame are written as one, since each takes the browser some time.
    await new Promise<void>(afterPaint);
    if (isWaiting()) {
      isBusy = false;
      return;
    }
    for (let steps = wanted(); depth >= steps.length; steps = wanted()) {
      const back = new Promise<void>((resolve) => {
        arrived = resolve;
      });
      history.go(steps.length - 1 - depth);
      await back;
    }
    isBusy = false;
    const steps = wanted();
    write(steps[depth]!, depth, false);
    while (depth < steps.length - 1) {
      depth += 1;
      write(steps[depth]!, depth, true);
    }
  }

  function onMove(): void {
    const entry = entryHere();
    const from = depth;
    depth = entry?.depth ?? 0;
    if (arrived) {
      arrived();
      arrived = undefined;
      return;
    }
    if (isWaiting()) return;
    if (depth > from && entry) router.forward(entry.pages);
    for (let presses = from - depth; presses > 0; presses -= 1) {
      const steps = wanted().length;
      router.back();
      // The page handles Back itself.
      if (wanted().length >= steps) break;
    }
    sync();
  }

  history.scrollRestoration = 'manual';
  const stop = router.subscribe(sync);
  addEventListener('popstate', onMove);
  sync();
  return () => {
    stop();
    removeEventListener('popstate', onMove);
  };
}
