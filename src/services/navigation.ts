import { createContext, useContext, useSyncExternalStore } from 'react';
import { provider } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';
import type { Arguments, ExtraOf, ReadParamsOf, RouteName } from './routes.ts';

/** What a feature may ask of the stack of pages. */
export interface Navigation {
  /** Be there: the page over its parents. What of them is already open stays as it is. */
  go<N extends RouteName>(name: N, ...given: Arguments<N>): void;
  /** Open over the present page. Gives what the new page is closed with, or nothing when it was only left. */
  push<N extends RouteName>(name: N, ...given: Arguments<N>): Promise<unknown>;
  /** Open in place of the present page. */
  replace<N extends RouteName>(name: N, ...given: Arguments<N>): void;
  /** Closes the page on top, and says whether there was one to close. */
  pop(result?: unknown): boolean;
  popOrGoHome(): void;
  /** Whether this page is the one that is seen; layers over it do not count. */
  isOnTop(name: RouteName): boolean;
}

export const navigationProvider = provider<Navigation>(
  'navigationProvider',
  () => {
    throw new Error('The router gives the navigation its value');
  },
  { keepAlive: true },
);

/** What a page may know of itself. */
export interface Page {
  readonly name: RouteName;
  /** The navigation, where `pop` closes this page only. */
  readonly navigation: Navigation;
  route(): { readonly params: unknown; readonly extra: unknown };
  isOnTop(): boolean;
  /** Told when the page was covered, uncovered or given other parameters. */
  subscribe(tell: () => void): () => void;
}

export const PageScope = createContext<Page | undefined>(undefined);

function usePage(): Page {
  const page = useContext(PageScope);
  if (!page) throw new Error('This view stands outside a page');
  return page;
}

/** Inside a page, `pop` closes this page and no other, however often it is tapped. */
export function useNavigation(): Navigation {
  const navigation = useProvider(navigationProvider);
  return useContext(PageScope)?.navigation ?? navigation;
}

/** The parameters and live objects that the page of this name was opened with. */
export function useRoute<N extends RouteName>(
  name: N,
): { readonly params: ReadParamsOf<N>; readonly extra: ExtraOf<N> | undefined } {
  const page = usePage();
  if (page.name !== name) throw new Error(`This is the page "${page.name}", not "${name}"`);
  return useSyncExternalStore(page.subscribe, page.route) as never;
}

/** False while another page lies over this one. What only the eye needs can rest then. */
export function usePageIsOnTop(): boolean {
  const page = usePage();
  return useSyncExternalStore(page.subscribe, page.isOnTop);
}
