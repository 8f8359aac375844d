import { createBackKeys } from './backKeys.ts';
import type { Navigation } from './navigation.ts';
import { createLayers, firstToClose, type OpenLayer } from './openLayers.ts';
import { placeOfTarget } from './openTarget.ts';
import type { PageName, Role } from './pages.ts';
import { type PageTable, type Place, textsOf } from './pageTable.ts';
import { createRequestedPage } from './requestedPage.ts';
import { type Change, createShown } from './shown.ts';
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

interface RouterOptions {
  readonly pages: PageTable;
  /** Shown until the first page is known. */
  readonly waiting: PageName;
  /** Opened by "back" when there is no page to go back to. */
  readonly home: PageName;
  /** Returns the address to open instead of this one, or the same address. */
  readonly decide: (address: string) => string;
  /** Undefined until it is known. The page waits for it. */
  readonly hasRole: (role: Role) => boolean | undefined;
  /** Called by Back on the first page. */
  readonly leave: () => void;
  readonly observe: (change: Change) => void;
  readonly prepare: Navigation['prepare'];
  /** The pages from before a reload. They are restored if the first page has the same address. */
  readonly beforeReload?: PagesBeforeReload | undefined;
}

export interface PagesBeforeReload {
  readonly address: string;
  readonly pages: readonly SavedPage[];
}

export type Router = ReturnType<typeof createRouter>;

/** The owner of Back handlers that come before those of any page. */
const COVER = 'what covers the whole app';

/**
 * Knows which pages are open. Whoever asks for a page, be it the app, an address, a link or the browser's buttons,
 * `decide` has the last word.
 */
export function createRouter(options: RouterOptions) {
  const { pages: table, decide, leave, observe, prepare } = options;
  let { beforeReload } = options;
  const shown = createShown(openPage(table, { name: options.waiting, params: {} }), (change) => {
    observe(change);
    requestedPage.openIfAllowed();
  });
  const { now, top, show, close } = shown;
  const backKeys = createBackKeys();
  const isCovered = () => backKeys.of(COVER) !== undefined;
  const addressOf = (pages = now().pages) => addressOfStack(table, pages);
  const isRight = (place: Place) => {
    const address = table.addressOf(place);
    return decide(address) === address;
  };

  /** Goes to a page and closes all layers. */
  function visit(wanted: Place, extra?: object): void {
    const place = table.resolve(wanted);
    const address = table.addressOf(place);
    const right = decide(address);
    if (right === address) show(stackTo(place, extra), []);
    else openAddress(right);
  }

  function stackTo(place: Place, extra: object | undefined): Stack {
    const { pages } = now();
    const next = goTo(table, pages, place, extra);
    const page = topOf(next);
    return pages.some(({ id }) => id === page.id) ? next : [...next.slice(0, -1), withDrawnId(page, place)];
  }

  /** The new page, with the id of the one that was drawn ahead for this place. */
  function withDrawnId(page: OpenPage, place: Place): OpenPage {
    const { ahead } = now();
    return ahead && canShow(ahead, place) ? { ...page, id: ahead.id } : page;
  }

  /** For an address that `decide` has returned. */
  function openAddress(address: string): void {
    if (address === addressOf()) return;
    const reopened = address === beforeReload?.address ? reopen(beforeReload.pages) : [];
    const place = openableWithoutExtra(table.placeAt(address));
    if (reopened.length > 0) show(reopened, []);
    else if (place) show(goTo(table, now().pages, place), []);
    else show([{ id: newId(), name: undefined, params: {}, unknownAddress: address }], []);
    beforeReload = undefined;
    // After a sign-out, the next player must not see what the last one was shown.
    shown.forgetClosedExtras();
  }

  /** An address brings no objects in memory. If a page needs them, its parent opens instead. */
  function openableWithoutExtra(place: Place | undefined): Place | undefined {
    const row = place && table.rowOf(place.name);
    return row?.extra?.isNeeded && row.parent ? openableWithoutExtra({ ...place!, name: row.parent }) : place;
  }

  /** Restores saved pages. Those that are still open keep their state. */
  function reopen(saved: readonly SavedPage[]): Stack {
    const open = new Map(now().pages.map((page) => [page.id, page]));
    const known = (id: string) => open.get(id)?.extra ?? shown.closedExtra(id);
    return restore(table, saved, known).map((page) => open.get(page.id) ?? page);
  }

  const goHome = () => visit({ name: options.home, params: {} });

  const requestedPage = createRequestedPage({
    // The player may still have to sign in or to choose a name.
    canOpen: (place) => now().pages[0]?.name === options.home && isRight(place),
    open(place, extra) {
      const { role } = table.rowOf(place.name);
      if (role && options.hasRole(role) === false) return false;
      const mustStay = ({ id }: OpenPage) => isCovered() || shown.mustStay(id);
      show(putOver(table, now().pages, place, { extra, mustStay }), now().layers);
      return true;
    },
  });

  const navigation: Navigation = {
    go: (name, ...[params, extra]) => visit({ name, params: textsOf(params) }, extra),
    push(name, ...[params, extra]) {
      const place = table.resolve({ name, params: textsOf(params) });
      const isOpen = now().pages.some((page) => page.name === place.name);
      if (isRight(place) && !(table.rowOf(place.name).isOnePage && isOpen))
        return shown.push(withDrawnId(openPage(table, place, extra), place));
      visit(place, extra);
      return Promise.resolve(undefined);
    },
    open: async (target) => requestedPage.request(placeOfTarget(table, target), target.extra),
    pushView: (render) => shown.push({ id: newId(), name: undefined, params: {}, render }),
    replace(name, ...[params, extra]) {
      const place = table.resolve({ name, params: textsOf(params) });
      if (!isRight(place)) return visit(place, extra);
      const { pages, layers } = now();
      const below = pages.slice(0, -1);
      const isBelow = below.length > 0 && isAt(topOf(below), place);
      show(isBelow ? below : [...below, openPage(table, place, extra)], layers, 'replace');
    },
    pop: (result) => close(top().id, result),
    popOrGoHome() {
      if (!navigation.pop()) goHome();
    },
    isOnTop: (name, params = {}) =>
      top().name === name && Object.entries(params).every(([key, text]) => top().params[key] === text),
    coverBackKey: (take, place) => backKeys.take(COVER, take, place),
    prepare,
    drawAhead: (name) => shown.drawAhead(openPage(table, table.resolve({ name, params: {} }))),
  };

  /** The layer that Back closes next. There is none while the whole app is covered. */
  const topLayer = (): OpenLayer | undefined =>
    isCovered() ? undefined : firstToClose(now().layers, top().id);

  function back(): void {
    const takenByCover = backKeys.of(COVER);
    const layer = topLayer();
    const takenByPage = backKeys.of(top().id);
    const before = backFrom(now().pages);
    if (takenByCover) takenByCover();
    else if (layer) {
      if (layer.isDismissible) layer.dismiss();
    } else if (takenByPage) takenByPage();
    else if (before) show(before, now().layers);
    else leave();
  }

  return {
    navigation,
    layers: createLayers({
      topPageId: () => top().id,
      open: () => now().layers,
      show: (layers) => show(now().pages, layers),
    }),
    visit,
    goHome,
    close,
    back,
    topLayer,
    shown: now,
    addressOf,
    isWaiting: () => top().name === options.waiting,
    /** Opens the first page: the one that was asked for, or one that must come before it. */
    start(address: string): void {
      const splash = top();
      openAddress(decide(address));
      if (top() === splash) observe({ how: 'push', page: splash });
    },
    subscribe: shown.subscribe,
    /** Asks `decide` again whether the top page is the right one. */
    refresh: () => openAddress(decide(addressOf())),
    /** For the browser's forward button. */
    forward(saved: readonly SavedPage[]): void {
      const pages = reopen(saved);
      if (pages.length === 0) return;
      const address = addressOf(pages);
      if (decide(address) === address) show(pages, []);
    },
    keepOpen: shown.keepOpen,
    /** Whether links and notifications must not close the top page. */
    mustStay: () => shown.mustStay(top().id),
    takeBackKey: backKeys.take,
  };
}
