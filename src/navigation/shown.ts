import { createListeners } from '../value/listeners.ts';
import { dialogOver, type OpenLayer } from './openLayers.ts';
import { type OpenPage, type Stack, topOf } from './stack.ts';

/** What is open. */
export interface Shown {
  readonly pages: Stack;
  readonly layers: readonly OpenLayer[];
  /** Not open yet, but already drawn out of sight. */
  readonly ahead?: OpenPage | undefined;
}

/** What is on top now, and how it got there. */
export interface Change {
  readonly how: 'push' | 'pop' | 'replace';
  readonly page: OpenPage;
  /** The popup or sheet over the page. */
  readonly layer?: OpenLayer | undefined;
}

/** Enough for the browser's forward button. */
const REMEMBERED_EXTRAS = 20;

/** Holds the open pages and layers. Callers that wait for one always hear when it closes, whatever has closed it. */
export function createShown(first: OpenPage, onNewTop: (change: Change) => void) {
  let shown: Shown = { pages: [first], layers: [] };
  const listeners = createListeners();
  const results = new Map<string, (result: unknown) => void>();
  const closedExtras = new Map<string, object>();
  const mustStay = new Set<string>();

  function forget(page: OpenPage): void {
    results.get(page.id)?.(undefined);
    results.delete(page.id);
    if (!page.extra) return;
    closedExtras.set(page.id, page.extra);
    const [oldest] = closedExtras.keys();
    if (oldest && closedExtras.size > REMEMBERED_EXTRAS) closedExtras.delete(oldest);
  }

  function show(pages: Stack, layers: readonly OpenLayer[], how?: Change['how']): void {
    const before = shown;
    const open = new Set(pages.map((page) => page.id));
    shown = {
      pages,
      layers: layers.filter((layer) => open.has(layer.pageId)),
      ahead: shown.ahead && !open.has(shown.ahead.id) ? shown.ahead : undefined,
    };
    listeners.notify();
    for (const page of before.pages) if (!open.has(page.id)) forget(page);
    for (const layer of before.layers) if (!shown.layers.includes(layer)) layer.dismiss();

    const page = topOf(pages);
    const layer = dialogOver(shown.layers, page.id);
    const pageBefore = topOf(before.pages);
    if (page.id === pageBefore.id && layer === dialogOver(before.layers, pageBefore.id)) return;
    const isKnown = layer ? before.layers.includes(layer) : before.pages.some(({ id }) => id === page.id);
    onNewTop({ how: isKnown ? 'pop' : (how ?? 'push'), page, layer });
  }

  return {
    now: () => shown,
    top: () => topOf(shown.pages),
    show,
    subscribe: listeners.subscribe,

    /** Opens a page over the others. Resolves to the result with which it is closed. */
    push(page: OpenPage): Promise<unknown> {
      const result = new Promise<unknown>((resolve) => results.set(page.id, resolve));
      show([...shown.pages, page], shown.layers);
      return result;
    },

    /** Closes this page if it is on top, and gives the result to the caller that has opened it. */
    close(id: string, result?: unknown): boolean {
      const { pages, layers } = shown;
      if (pages.length < 2 || topOf(pages).id !== id) return false;
      const resolve = results.get(id);
      results.delete(id);
      show(pages.slice(0, -1), layers);
      resolve?.(result);
      return true;
    },

    /** Draws a page out of sight before it is opened. Returns how to drop it. */
    drawAhead(page: OpenPage): () => void {
      const change = (ahead: OpenPage | undefined) => {
        shown = { ...shown, ahead };
        listeners.notify();
      };
      change(page);
      return () => {
        if (shown.ahead === page) change(undefined);
      };
    },

    /** Until the returned function is called, links and notifications do not close the page. */
    keepOpen(pageId: string): () => void {
      mustStay.add(pageId);
      listeners.notify();
      return () => {
        mustStay.delete(pageId);
        listeners.notify();
      };
    },
    mustStay: (pageId: string) => mustStay.has(pageId),

    closedExtra: (pageId: string) => closedExtras.get(pageId),
    forgetClosedExtras: () => closedExtras.clear(),
  };
}
