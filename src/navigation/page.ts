/*
 * Gives the views of one open page their own handle on the router, bound to the id of that page.
 * Most answers are worked out from `router.shown()` at the moment of asking, so they follow the
 * stack. Only the last known state of the page and its parsed route are kept here.
 */
import type { Page, PageEvent, RouteOf } from './navigation.ts';
import type { PageName } from './pages.ts';
import { readParams } from './readParams.ts';
import type { Router } from './router.ts';
import { isInSight } from './scene.ts';
import { type OpenPage, topOf } from './stack.ts';

/** What views inside a page can ask about it. It still works while the closed page is animated out. */
export function createPage(router: Router, opened: OpenPage): Page {
  const { id } = opened;
  let last = opened;
  let read: { readonly from: OpenPage; readonly route: unknown } | undefined;
  const isOnTop = () => topOf(router.shown().pages).id === id;
  const isOpen = () => router.shown().pages.some((page) => page.id === id);

  return {
    name: opened.name,
    route<N extends PageName>(name: N): RouteOf<N> {
      // A closed page is no longer in the stack, so its last known state answers while it is
      // animated out.
      last = router.shown().pages.find((page) => page.id === id) ?? last;
      if (last.name !== name || !last.row) throw new Error(`This is the page "${last.name}", not "${name}"`);
      // `useSyncExternalStore` compares snapshots by identity, so a new object on each call would
      // render without end. The route is read again only when the stack holds another object for
      // this page.
      if (read?.from !== last) {
        if (last.row.extra?.isNeeded && !last.extra)
          throw new Error(`"${name}" only opens from inside the app`);
        const params = readParams(last.row, last.params);
        read = { from: last, route: { params, extra: last.extra } };
      }
      // The table of pages checks these types.
      return read.route as RouteOf<N>;
    },
    navigation: {
      ...router.navigation,
      pop: (result) => router.close(id, result),
      popOrGoHome() {
        // Does nothing once another page is on top, so a late tap cannot lead the player home from
        // there.
        if (isOnTop() && !router.close(id)) router.goHome();
      },
    },
    isOnTop,
    isSeen: () => isInSight(router.shown().pages, id),
    hasLayers: () => router.shown().layers.some(({ pageId }) => pageId === id),
    subscribe: router.subscribe,
    onEvent(listener: (event: PageEvent) => void): () => void {
      let wasOnTop = isOnTop();
      let wasOpen = isOpen();
      // A listener that joins while the page is open hears `pushed` at once, before any change of
      // the router.
      if (wasOpen) listener('pushed');
      return router.subscribe(() => {
        const isOnTopNow = isOnTop();
        const isOpenNow = isOpen();
        // Opening and closing are checked first: a top page that closes is also no longer on top,
        // but must report `popped`, not `covered`. A change of parameters or layers alters neither
        // flag and so reports nothing.
        if (isOpenNow !== wasOpen) listener(isOpenNow ? 'pushed' : 'popped');
        else if (isOpenNow && isOnTopNow !== wasOnTop) listener(isOnTopNow ? 'uncovered' : 'covered');
        wasOnTop = isOnTopNow;
        wasOpen = isOpenNow;
      });
    },
    takeBackKey: (take) => router.takeBackKey(id, take),
    stayOpen: () => router.keepOpen(id),
  };
}
