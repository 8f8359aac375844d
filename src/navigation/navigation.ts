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
import type { Arguments, PageName, ParamTexts, ReadExtraOf, ReadParamsOf, ScreenCode } from './pages.ts';

/** What features can do with pages. */
export interface Navigation {
  /** Opens the page over its parents. Parents that are already open keep their state. */
  go<N extends PageName>(name: N, ...given: Arguments<N>): void;
  /** Opens a page over the present one. Resolves to the result with which it is closed, if any. */
  push<N extends PageName>(name: N, ...given: Arguments<N>): Promise<unknown>;
  /** The same for a view without an address. A reload leads back to the page below it. */
  pushView(render: () => ReactNode): Promise<unknown>;
  /** For `openTarget` only. Call that instead. */
  open(target: PageTarget): Promise<boolean>;
  /** Replaces the present page. If the page below is the wanted one, the present page only closes. */
  replace<N extends PageName>(name: N, ...given: Arguments<N>): void;
  /** Closes the top page. Returns false for the last one. */
  pop(result?: unknown): boolean;
  popOrGoHome(): void;
  /** Whether this page is on top, with these parameters if any are given. Layers over it do not count. */
  isOnTop(name: PageName, params?: ParamTexts): boolean;
  /**
   * For views that cover the whole app: until the returned function is called, Back only calls `take`. With
   * `isBelowOthers`, other such views come first.
   */
  coverBackKey(take: () => void, place?: { readonly isBelowOthers: boolean }): () => void;
  /**
   * Fetches the code of a page that may be opened soon. The promise never rejects; if the code does not come, it stays
   * pending.
   */
  readonly prepare: (name: PageName) => Promise<ScreenCode>;
  /** Draws the page that is most likely to be opened next, out of sight. Returns how to drop it. */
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

/** What views inside a page can ask about it. */
export interface Page {
  /** Undefined for a page that has no address. */
  readonly name: PageName | undefined;
  /** The navigation, where `pop` closes this page only. */
  readonly navigation: Navigation;
  /** The same object until the page is given something else. */
  route<N extends PageName>(name: N): RouteOf<N>;
  isOnTop(): boolean;
  /** On top, or below a page that does not hide it. */
  isSeen(): boolean;
  /** Whether a popup, a sheet or a popover lies over it. */
  hasLayers(): boolean;
  /** The listener hears when the page is covered, uncovered or gets other parameters. */
  subscribe(listener: () => void): () => void;
  onEvent(listener: (event: PageEvent) => void): () => void;
  takeBackKey(take: () => void): () => void;
  /** Until the returned function is called, links and notifications do not close this page. */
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
 * Runs `work` while this page is on top, and again when one of `reasons` changes. `work` returns how to stop it. The
 * view does not render for that, and the change of pages is painted first.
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

/** The listener hears when this page is opened, covered by another page, uncovered and closed. Layers do not count. */
export function usePageEvents(listener: (event: PageEvent) => void): void {
  const page = usePage();
  const onEvent = useEffectEvent(listener);
  useEffect(() => {
    let cancel = () => {};
    const stop = page.onEvent((event) => {
      cancel();
      // The page is painted before it starts work such as loading news.
      if (event === 'uncovered') cancel = afterPaint(() => onEvent(event));
      else onEvent(event);
    });
    return () => {
      cancel();
      stop();
    };
  }, [page]);
}

/** While `take` is given, Back on this page only calls it. */
export function useBackKey(take: (() => void) | undefined): void {
  const page = usePage();
  const onBack = useEffectEvent(() => take?.());
  const isTaken = take !== undefined;
  useEffect(() => (isTaken ? page.takeBackKey(() => onBack()) : undefined), [page, isTaken]);
}

/** While `isNeeded`, notifications and links can cover this page but not close it. */
export function useStaysOpen(isNeeded: boolean): void {
  const page = usePage();
  useEffect(() => (isNeeded ? page.stayOpen() : undefined), [page, isNeeded]);
}

/**
 * `<nav ref={usePageAhead('games')}>`: draws a page ahead while the control that opens it is visible. For the page that
 * is most likely to be opened next.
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

/** `<li ref={usePreparedPage('withdrawal')}>`: fetches the page's code once this element is visible or touched. */
export function usePreparedPage(name: PageName): EntryRef {
  const { prepare } = useNavigation();
  return usePrepared(useCallback(() => prepare(name), [prepare, name]));
}

/** The same for anything else that a tap needs. `fetch` may be called more than once. */
export const usePrepared = (fetch: () => void): EntryRef =>
  useCallback(
    (entry) => {
      if (!entry) return undefined;
      let drop = () => {};
      const sight = new IntersectionObserver((seen) => {
        drop();
        // Whatever comes into sight with this element is shown first.
        if (seen.at(-1)!.isIntersecting) drop = whileIdle(fetch, 0);
      });
      sight.observe(entry);
      entry.addEventListener('pointerdown', fetch);
      return () => {
        drop();
        sight.disconnect();
        entry.removeEventListener('pointerdown', fetch);
      };
    },
    [fetch],
  );
