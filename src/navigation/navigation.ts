import {
  createContext,
  type ReactNode,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useSyncExternalStore,
} from 'react';
import { provider, stateProvider } from '../container/providers.ts';
import { useContainer } from '../container/react.ts';
import { afterPaint } from '../services/time/afterPaint.ts';
import { whileIdle } from '../services/time/whileIdle.ts';
import type { Layers } from './layers.ts';
import type { PageTarget } from './openTarget.ts';
import type { Arguments, PageName, ReadExtraOf, ReadParamsOf, ScreenCode } from './pages.ts';

/** What a feature may ask of the stack of pages. */
export interface Navigation {
  /** Goes to the page, which lies over its parents. Those that are open already stay as they are. */
  go<N extends PageName>(name: N, ...given: Arguments<N>): void;
  /** Open over the present page. Gives what the new page is closed with, or nothing when it was only left. */
  push<N extends PageName>(name: N, ...given: Arguments<N>): Promise<unknown>;
  /** The same for a view that has no address; a reload leads back to the page below it. */
  pushView(render: () => ReactNode): Promise<unknown>;
  /** For `openTarget`, which is what to call. */
  open(target: PageTarget): Promise<boolean>;
  /** Open in place of the present page. If it is the one below, that one is seen again. */
  replace<N extends PageName>(name: N, ...given: Arguments<N>): void;
  /** Closes the page on top, and says whether there was one to close. */
  pop(result?: unknown): boolean;
  popOrGoHome(): void;
  /** Whether this page is the one that is seen; layers over it do not count. */
  isOnTop(name: PageName): boolean;
  /**
   * For what covers the whole app, layers too: until the returned function is called, Back calls `take` and does
   * nothing else. `isBelowOthers`: whatever else covers the app has the key first.
   */
  coverBackKey(take: () => void, place?: { readonly isBelowOthers: boolean }): () => void;
  /** Fetches the code of a page that may be opened soon. It never fails: without an answer it stays open. */
  readonly prepare: (name: PageName) => Promise<ScreenCode>;
  /** Draws the page that is most likely to be gone to next, unseen. Returns how to drop it. */
  drawAhead(name: PageName): () => void;
}

/** Filled in by the router when it starts. */
export const openRouterProvider = stateProvider<
  { readonly navigation: Navigation; readonly layers: Layers } | undefined
>('openRouterProvider', () => undefined, { keepAlive: true, belongsTo: 'phone' });

export const navigationProvider = provider<Navigation>(
  'navigationProvider',
  (ref) => {
    const router = ref.watch(openRouterProvider);
    if (!router) throw new Error('The router has not started yet');
    return router.navigation;
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** The parameters and live objects that a page was opened with. */
export interface RouteOf<N extends PageName> {
  readonly params: ReadParamsOf<N>;
  readonly extra: ReadExtraOf<N>;
}

export type PageEvent = 'pushed' | 'covered' | 'uncovered' | 'popped';

/** What a page may know of itself. The router gives it to everything inside the page. */
export interface Page {
  /** Undefined for a page that has no address. */
  readonly name: PageName | undefined;
  /** The navigation, where `pop` closes this page only. */
  readonly navigation: Navigation;
  /** The same object until the page is given something else. */
  route<N extends PageName>(name: N): RouteOf<N>;
  isOnTop(): boolean;
  /** On top, or under a page that leaves it in sight. */
  isSeen(): boolean;
  /** Whether a popup, a sheet or a popover lies over it. */
  hasLayers(): boolean;
  /** Calls back when the page was covered, uncovered or given other parameters. */
  subscribe(listener: () => void): () => void;
  onEvent(listener: (event: PageEvent) => void): () => void;
  takeBackKey(take: () => void): () => void;
  /** Until the returned function is called, no target closes this page. */
  stayOpen(): () => void;
}

export const PageScope = createContext<Page | undefined>(undefined);

export function usePage(): Page {
  const page = useContext(PageScope);
  if (!page) throw new Error('This view stands outside a page');
  return page;
}

/** Inside a page, `pop` closes this page and no other, however often it is tapped. */
export function useNavigation(): Navigation {
  const container = useContainer();
  return useContext(PageScope)?.navigation ?? container.read(navigationProvider);
}

/** `const { params, extra } = useRoute('tournament');` */
export function useRoute<N extends PageName>(name: N): RouteOf<N> {
  const page = usePage();
  return useSyncExternalStore(page.subscribe, () => page.route(name));
}

/**
 * Runs `work` while no other page lies over this one, and anew when one of `reasons` changes. What it returns stops it.
 * The view is not drawn anew for that, and what comes or goes is painted first.
 */
export function useWhileOnTop(work: () => (() => void) | undefined, ...reasons: readonly unknown[]): void {
  const page = usePage();
  const start = useEffectEvent(work);
  useEffect(() => {
    let stop: (() => void) | undefined;
    let isRunning = false;
    let cancel = () => {};
    const look = () => {
      if (page.isOnTop() === isRunning) return;
      isRunning = !isRunning;
      if (isRunning) stop = start();
      else stop?.();
    };
    look();
    const leave = page.subscribe(() => {
      cancel();
      cancel = afterPaint(look);
    });
    return () => {
      leave();
      cancel();
      if (isRunning) stop?.();
    };
  }, [page, ...reasons]);
}

/** Calls back when this page was opened, covered by another page, seen again, and closed. Layers do not count. */
export function usePageEvents(listener: (event: PageEvent) => void): void {
  const page = usePage();
  const onEvent = useEffectEvent(listener);
  useEffect(() => {
    let cancel = () => {};
    const stop = page.onEvent((event) => {
      cancel();
      // Whatever a page does when it is seen again, such as asking for news, it does once it is seen.
      if (event === 'uncovered') cancel = afterPaint(() => onEvent(event));
      else onEvent(event);
    });
    return () => {
      cancel();
      stop();
    };
  }, [page]);
}

/** While `take` is given, Back on this page calls it and does nothing else. */
export function useBackKey(take: (() => void) | undefined): void {
  const page = usePage();
  const onBack = useEffectEvent(() => take?.());
  const isTaken = take !== undefined;
  useEffect(() => (isTaken ? page.takeBackKey(() => onBack()) : undefined), [page, isTaken]);
}

/** While `isNeeded`, a notification or a link may cover this page, and does not close it. */
export function useStaysOpen(isNeeded: boolean): void {
  const page = usePage();
  useEffect(() => (isNeeded ? page.stayOpen() : undefined), [page, isNeeded]);
}

/**
 * `<nav ref={usePageAhead('games')}>`: while the player looks at the way to a page, it is drawn already. For the page
 * that is most likely to come next.
 */
export function usePageAhead<E extends Element>(name: PageName): RefObject<E | null> {
  const { drawAhead } = useNavigation();
  const way = useRef<E>(null);
  useWhileOnTop(() => {
    let drop = () => {};
    const sight = new IntersectionObserver((seen) => {
      drop();
      if (seen.at(-1)!.isIntersecting)
        drop = whileIdle(() => {
          drop = drawAhead(name);
        });
    });
    sight.observe(way.current!);
    return () => {
      sight.disconnect();
      drop();
    };
  }, name);
  return way;
}

type EntryRef = (entry: HTMLElement | null) => (() => void) | undefined;

/** `<li ref={usePreparedPage('withdrawal')}>`: the page's code is fetched once this is in view or touched. */
export function usePreparedPage(name: PageName): EntryRef {
  const { prepare } = useNavigation();
  return usePrepared(useCallback(() => prepare(name), [prepare, name]));
}

/** The same for whatever else a tap will need. `fetch` may be called more than once. */
export const usePrepared = (fetch: () => void): EntryRef =>
  useCallback(
    (entry) => {
      if (!entry) return undefined;
      const sight = new IntersectionObserver((seen) => seen.some((item) => item.isIntersecting) && fetch());
      sight.observe(entry);
      entry.addEventListener('pointerdown', fetch);
      return () => {
        sight.disconnect();
        entry.removeEventListener('pointerdown', fetch);
      };
    },
    [fetch],
  );
