import { createBackKeys } from './backKeys.ts';
import type { Navigation } from './navigation.ts';
import { createLayers, firstToClose, type OpenLayer } from './openLayers.ts';
import { placeOfTarget } from './openTarget.ts';
import type { PageName, Role } from './pages.ts';
import { type PageTable, type Place, textsOf } from './pageTable.ts';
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
import { createWishes } from './wishes.ts';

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

export type Router = ReturnType<typeof createRouter>;

/** Has the Back key before every page. */
const COVER = 'what covers the whole app';

/**
 * Decides which pages are open. Whichever way a page is asked for, by the app, an address, a link or the browser's
 * buttons, `decide` has the last word.
 */
export function createRouter(options: RouterOptions) {
  const { pages: table, decide, leave, observe, prepare } = options;
  let { former } = options;
  const shown = createShown(openPage(table, { name: options.waiting, params: {} }), (change) => {
    observe(change);
    wishes.fulfil();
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
    if (right === address) show(goThere(place, extra), []);
    else openAddress(right);
  }

  function goThere(place: Place, extra: object | undefined): Stack {
    const { pages } = now();
    const next = goTo(table, pages, place, extra);
    const page = topOf(next);
    return pages.some(({ id }) => id === page.id) ? next : [...next.slice(0, -1), asDrawn(page, place)];
  }

  /** A new page, or the one that was drawn ahead for this place. */
  function asDrawn(page: OpenPage, place: Place): OpenPage {
    const { ahead } = now();
    return ahead && canShow(ahead, place) ? { ...page, id: ahead.id } : page;
  }

  /** For an address that has been decided on. */
  function openAddress(address: string): void {
    if (address === addressOf()) return;
    const revived = address === former?.address ? revive(former.pages) : [];
    const place = openableWithoutExtra(table.placeAt(address));
    if (revived.length > 0) show(revived, []);
    else if (place) show(goTo(table, now().pages, place), []);
    else show([{ id: newId(), name: undefined, params: {}, unknownAddress: address }], []);
    former = undefined;
    // Whoever comes after a sign-out shall not find what the last one was shown.
    shown.forgetClosedExtras();
  }

  /** An address brings no live objects. In place of a page that needs them, the one below it opens. */
  function openableWithoutExtra(place: Place | undefined): Place | undefined {
    const row = place && table.rowOf(place.name);
    return row?.extra?.isNeeded && row.parent ? openableWithoutExtra({ ...place!, name: row.parent }) : place;
  }

  /** Pages that were open before: those that still are stay as they are. */
  function revive(saved: readonly SavedPage[]): Stack {
    const open = new Map(now().pages.map((page) => [page.id, page]));
    const known = (id: string) => open.get(id)?.extra ?? shown.closedExtra(id);
    return restore(table, saved, known).map((page) => open.get(page.id) ?? page);
  }

  const goHome = () => visit({ name: options.home, params: {} });

  const wishes = createWishes({
    // A player may still have to sign in or to choose a name.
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
        return shown.push(asDrawn(openPage(table, place, extra), place));
      visit(place, extra);
      return Promise.resolve(undefined);
    },
    open: async (target) => wishes.add(placeOfTarget(table, target), target.extra),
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
    isOnTop: (name) => top().name === name,
    coverBackKey: (take, place) => backKeys.take(COVER, take, place),
    prepare,
    drawAhead: (name) => shown.drawAhead(openPage(table, table.resolve({ name, params: {} }))),
  };

  /** What Back would close first. Nobody sees a layer while the whole app is covered. */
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
    /** Opens the first page: what was asked for, or what has to come before it. */
    start(address: string): void {
      const splash = top();
      openAddress(decide(address));
      if (top() === splash) observe({ how: 'push', page: splash });
    },
    subscribe: shown.subscribe,
    /** Looks again whether the page on top is the right one. */
    refresh: () => openAddress(decide(addressOf())),
    /** For the browser's forward button. */
    forward(saved: readonly SavedPage[]): void {
      const pages = revive(saved);
      if (pages.length === 0) return;
      const address = addressOf(pages);
      if (decide(address) === address) show(pages, []);
    },
    keepOpen: shown.keepOpen,
    /** Whether the page on top is one that nothing from outside may close. */
    mustStay: () => shown.mustStay(top().id),
    takeBackKey: backKeys.take,
  };
}
