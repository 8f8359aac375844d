import type { ReactNode } from 'react';
import { createListeners } from '../value/listeners.ts';
import type { Layer, LayerOptions, Layers } from './layers.ts';
import type { Navigation } from './navigation.ts';
import { type PageTarget, placeOfTarget } from './openTarget.ts';
import type { PageName, Role, WantedOrientation } from './pages.ts';
import { type PageTable, type Place, textsOf } from './pageTable.ts';
import {
  addressOfStack,
  backFrom,
  canShow,
  goTo,
  isAt,
  newId,
  type OpenPage,
  openPage,
  putOver,
  restore,
  type SavedPage,
  type Stack,
  topOf,
} from './stack.ts';

/** A popup, sheet or popover over one page. */
export interface OpenLayer {
  readonly id: string;
  readonly pageId: string;
  readonly kind: LayerOptions<unknown>['kind'];
  readonly orientation: WantedOrientation | undefined;
  readonly isDismissible: boolean;
  readonly view: ReactNode;
  readonly dismiss: () => void;
}

export interface Shown {
  readonly pages: Stack;
  readonly layers: readonly OpenLayer[];
  /** Not open, but drawn already, where nobody sees it. */
  readonly ahead?: OpenPage | undefined;
}

/** What came to lie on top, and how. */
export interface Change {
  readonly how: 'push' | 'pop' | 'replace';
  readonly page: OpenPage;
  /** What has come up over the page. */
  readonly layer?: OpenLayer | undefined;
}

interface RouterOptions {
  readonly pages: PageTable;
  /** Shown until it is known where to go. */
  readonly waiting: PageName;
  /** Where the way back leads when there is none. */
  readonly home: PageName;
  /** The right address in place of this one; the same one when it is right. */
  readonly decide: (address: string) => string;
  /** Undefined while nobody knows yet; the page itself waits for it. */
  readonly hasRole: (role: Role) => boolean | undefined;
  /** Back on the first page. */
  readonly leave: () => void;
  readonly observe: (change: Change) => void;
  readonly prepare: Navigation['prepare'];
  /** What was open before a reload, for when it turns out to be the right place. */
  readonly former?: Former | undefined;
}

export interface Former {
  readonly address: string;
  readonly pages: readonly SavedPage[];
}

/** A page that was asked for while the player could not see it yet. */
interface Wish {
  readonly place: Place;
  readonly extra: object | undefined;
  readonly settle: (isOpen: boolean) => void;
}

export type Router = ReturnType<typeof createRouter>;

const CLOSING_ORDER: readonly OpenLayer['kind'][] = ['popover', 'popup', 'sheet'];

/** More pages than anybody closes and then looks for with the browser's forward button. */
const REMEMBERED_EXTRAS = 20;

/** What covers the page on top. A popover only says something beside it. */
const topDialog = ({ pages, layers }: Shown) =>
  layers.findLast(({ pageId, kind }) => pageId === topOf(pages).id && kind !== 'popover');

/** The stack of pages, the layers over them, and everything that may change either. */
export function createRouter(options: RouterOptions) {
  const { pages: table, decide, leave, observe, prepare } = options;
  let { former } = options;
  let shown: Shown = { pages: [openPage(table, { name: options.waiting, params: {} })], layers: [] };
  const listeners = createListeners();
  const results = new Map<string, (result: unknown) => void>();
  const backKeys = new Map<string, (() => void)[]>();
  /** Of what covers the whole app. The last one to come has the key. */
  let covers: readonly (() => void)[] = [];
  const closedExtras = new Map<string, object>();
  const mustStay = new Set<string>();
  let wish: Wish | undefined;
  const addressOf = (pages = shown.pages) => addressOfStack(table, pages);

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
    const layer = topDialog(shown);
    const was = topDialog(before);
    if (layer === was && page.id === topOf(before.pages).id) return;
    const isKnown = layer ? before.layers.includes(layer) : before.pages.some(({ id }) => id === page.id);
    observe({ how: isKnown ? 'pop' : (how ?? 'push'), page, layer });
    fulfilWish();
  }

  /** Goes to a page and closes all layers. */
  const visit = (wanted: Place, extra?: object): void => {
    const place = table.resolve(wanted);
    const address = table.addressOf(place);
    const right = decide(address);
    if (right === address) show(goThere(place, extra), []);
    else openAddress(right);
  };

  function goThere(place: Place, extra: object | undefined): Stack {
    const pages = goTo(table, shown.pages, place, extra);
    const top = topOf(pages);
    const isOpen = shown.pages.some(({ id }) => id === top.id);
    return isOpen ? pages : [...pages.slice(0, -1), asDrawn(top, place)];
  }

  /** A new page, or the one that was drawn ahead for this place. */
  const asDrawn = (page: OpenPage, place: Place): OpenPage =>
    shown.ahead && canShow(shown.ahead, place) ? { ...page, id: shown.ahead.id } : page;

  /** For an address that has been decided on. */
  function openAddress(address: string): void {
    if (address === addressOf()) return;
    const revived = address === former?.address ? revive(former.pages) : [];
    const place = openableWithoutExtra(table.placeAt(address));
    if (revived.length > 0) show(revived, []);
    else if (place) show(goTo(table, shown.pages, place), []);
    else show([{ id: newId(), name: undefined, params: {}, unknownAddress: address }], []);
    former = undefined;
    // Whoever comes after a sign-out shall not find what the last one was shown.
    closedExtras.clear();
  }

  /** An address brings no live objects. In place of a page that needs them, the one below it opens. */
  function openableWithoutExtra(place: Place | undefined): Place | undefined {
    const row = place && table.rowOf(place.name);
    return row?.extra?.isNeeded && row.parent ? openableWithoutExtra({ ...place!, name: row.parent }) : place;
  }

  /** Pages that were open before: those that still are stay as they are. */
  function revive(saved: readonly SavedPage[]): Stack {
    const open = new Map(shown.pages.map((page) => [page.id, page]));
    const known = (id: string) => open.get(id)?.extra ?? closedExtras.get(id);
    return restore(table, saved, known).map((page) => open.get(page.id) ?? page);
  }

  function push(page: OpenPage): Promise<unknown> {
    const result = new Promise<unknown>((resolve) => results.set(page.id, resolve));
    show([...shown.pages, page], shown.layers);
    return result;
  }

  const isOpen = (place: Place) => shown.pages.some(({ name }) => name === place.name);

  /** Closes this page if it is on top. Whoever waits for it gets the result. */
  function close(id: string, result?: unknown): boolean {
    const { pages, layers } = shown;
    if (pages.length < 2 || topOf(pages).id !== id) return false;
    const resolve = results.get(id);
    results.delete(id);
    show(pages.slice(0, -1), layers);
    resolve?.(result);
    return true;
  }

  const goHome = () => visit({ name: options.home, params: {} });

  /** The newest wish counts. It waits for a player who may be led to pages at all. */
  async function open(target: PageTarget): Promise<boolean> {
    const place = placeOfTarget(table, target);
    wish?.settle(false);
    return new Promise((settle) => {
      wish = { place, extra: target.extra, settle };
      fulfilWish();
    });
  }

  function fulfilWish(): void {
    if (!wish || shown.pages[0]?.name !== options.home) return;
    const { place, extra, settle } = wish;
    const address = table.addressOf(place);
    // He may still have to choose a name, for instance.
    if (decide(address) !== address) return;
    wish = undefined;
    const { role } = table.rowOf(place.name);
    const isRefused = role !== undefined && options.hasRole(role) === false;
    const keeps = ({ id }: OpenPage) => covers.length > 0 || mustStay.has(id);
    if (!isRefused) show(putOver(table, shown.pages, place, { extra, mustStay: keeps }), shown.layers);
    settle(!isRefused);
  }

  const navigation: Navigation = {
    go: (name, ...[params, extra]) => visit({ name, params: textsOf(params) }, extra),
    push(name, ...[params, extra]) {
      const place = table.resolve({ name, params: textsOf(params) });
      const address = table.addressOf(place);
      const isElsewhere = decide(address) !== address;
      if (!isElsewhere && !(table.rowOf(place.name).isOnePage && isOpen(place)))
        return push(asDrawn(openPage(table, place, extra), place));
      visit(place, extra);
      return Promise.resolve(undefined);
    },
    open,
    pushView: (render) => push({ id: newId(), name: undefined, params: {}, render }),
    replace(name, ...[params, extra]) {
      const place = table.resolve({ name, params: textsOf(params) });
      const address = table.addressOf(place);
      if (decide(address) !== address) visit(place, extra);
      else {
        const below = shown.pages.slice(0, -1);
        const isBelow = below.length > 0 && isAt(topOf(below), place);
        show(isBelow ? below : [...below, openPage(table, place, extra)], shown.layers, 'replace');
      }
    },
    pop: (result) => close(topOf(shown.pages).id, result),
    popOrGoHome() {
      if (!navigation.pop()) goHome();
    },
    isOnTop: (name) => topOf(shown.pages).name === name,
    coverBackKey(take) {
      covers = [...covers, take];
      return () => {
        covers = covers.filter((cover) => cover !== take);
      };
    },
    prepare,
    drawAhead(name) {
      const ahead = openPage(table, table.resolve({ name, params: {} }));
      const change = (page: OpenPage | undefined) => {
        shown = { ...shown, ahead: page };
        listeners.notify();
      };
      change(ahead);
      return () => {
        if (shown.ahead === ahead) change(undefined);
      };
    },
  };

  const layers: Layers = {
    open: <Result>({ kind, orientation, dismissible = true, render }: LayerOptions<Result>) =>
      new Promise<Result | undefined>((resolve) => {
        const id = newId();
        const layer: Layer<Result> = {
          close(result) {
            resolve(result);
            const others = shown.layers.filter((other) => other.id !== id);
            if (others.length < shown.layers.length) show(shown.pages, others);
          },
        };
        const open: OpenLayer = {
          id,
          pageId: topOf(shown.pages).id,
          kind,
          orientation,
          isDismissible: dismissible,
          view: render(layer),
          dismiss: () => layer.close(),
        };
        show(shown.pages, [...shown.layers, open]);
      }),
  };

  /** What Back would close first. Nobody sees a layer while the whole app is covered. */
  function topLayer(): OpenLayer | undefined {
    if (covers.length > 0) return undefined;
    const own = shown.layers.filter(({ pageId }) => pageId === topOf(shown.pages).id);
    const ofKind = (kind: OpenLayer['kind']) => own.findLast((layer) => layer.kind === kind);
    return CLOSING_ORDER.map(ofKind).find((layer) => layer !== undefined);
  }

  function back(): void {
    const layer = topLayer();
    const wantsKey = backKeys.get(topOf(shown.pages).id)?.at(-1);
    const before = backFrom(shown.pages);
    const cover = covers.at(-1);
    if (cover) cover();
    else if (layer) {
      if (layer.isDismissible) layer.dismiss();
    } else if (wantsKey) wantsKey();
    else if (before) show(before, shown.layers);
    else leave();
  }

  return {
    navigation,
    layers,
    visit,
    goHome,
    close,
    back,
    topLayer,
    shown: () => shown,
    addressOf,
    isWaiting: () => topOf(shown.pages).name === options.waiting,
    /** Opens the first page: what was asked for, or what has to come before it. */
    start(address: string): void {
      const splash = topOf(shown.pages);
      openAddress(decide(address));
      if (topOf(shown.pages) !== splash) return;
      observe({ how: 'push', page: splash });
    },
    subscribe: listeners.subscribe,
    /** Looks again whether the page on top is the right one. */
    refresh: () => openAddress(decide(addressOf())),
    /** For the browser's forward button. */
    forward(saved: readonly SavedPage[]): void {
      const pages = revive(saved);
      if (pages.length === 0) return;
      const address = addressOf(pages);
      if (decide(address) === address) show(pages, []);
    },
    keepOpen(pageId: string): () => void {
      const change = (isKept: boolean) => {
        if (isKept) mustStay.add(pageId);
        else mustStay.delete(pageId);
        listeners.notify();
      };
      change(true);
      return () => change(false);
    },
    /** Whether the page on top is one that nothing from outside may close. */
    mustStay: () => mustStay.has(topOf(shown.pages).id),
    /** While it is there, Back on this page calls it and does nothing else. */
    takeBackKey(pageId: string, take: () => void): () => void {
      backKeys.set(pageId, [...(backKeys.get(pageId) ?? []), take]);
      return () => {
        const others = backKeys.get(pageId)?.filter((other) => other !== take) ?? [];
        if (others.length > 0) backKeys.set(pageId, others);
        else backKeys.delete(pageId);
      };
    },
  };
}
