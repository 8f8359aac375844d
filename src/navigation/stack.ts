import type { ReactNode } from 'react';
import { addressOf, chainOf, isRouteName, type Place, rowOf, type Texts } from './addresses.ts';
import type { RouteName } from './routes.ts';

/** A page on the stack. It keeps its id, and so its state on screen, until it is closed. */
export interface OpenPage {
  readonly id: string;
  /** Undefined for a page that has no address. */
  readonly name: RouteName | undefined;
  readonly params: Texts;
  readonly extra?: object | undefined;
  readonly render?: (() => ReactNode) | undefined;
  /** The address that led nowhere. */
  readonly unknownAddress?: string | undefined;
}

/** From the first page to the one on top; never empty. */
export type Stack = readonly OpenPage[];

export const topOf = (stack: Stack): OpenPage => stack.at(-1)!;

let lastId = 0;
export const newId = (): string => `${Date.now().toString(36)}-${++lastId}`;

export const openPage = ({ name, params }: Place, extra?: object): OpenPage => ({
  id: newId(),
  name,
  params,
  extra,
});

const sameTexts = (a: Texts, b: Texts) => {
  const keys = new Set([...Object.keys(a), ...Object.keys(b)]);
  return [...keys].every((key) => a[key] === b[key]);
};

/** What a page takes of the parameters that its child was opened with. */
const shareOf = (name: RouteName, params: Texts): Texts => {
  const own = rowOf(name).params ?? {};
  return Object.fromEntries(Object.entries(params).filter(([key]) => Object.hasOwn(own, key)));
};

/** The page over its parents. What of them is open stays as it is, with everything it shows. */
export function goTo(stack: Stack, place: Place, extra?: object): Stack {
  const parents = chainOf(place.name).slice(0, -1);
  const next: OpenPage[] = [];
  let stays = true;
  for (const [index, name] of parents.entries()) {
    const page = stack[index];
    const shared = shareOf(name, place.params);
    stays &&= page?.name === name && sameTexts({ ...page.params, ...shared }, page.params);
    next.push(stays && page ? page : openPage({ name, params: shared }));
  }
  const page = stays ? stack[parents.length] : undefined;
  const isSame =
    page?.name === place.name && (rowOf(place.name).isOnePage || sameTexts(page.params, place.params));
  next.push(isSame ? { ...page, params: place.params, extra } : openPage(place, extra));
  return next;
}

const HOME_ITSELF: readonly (string | undefined)[] = [undefined, '', 'home', 'myContests'];

/** Where Back leads, or undefined on the first page. From its other tabs, home goes back to its first. */
export function backFrom(stack: Stack): Stack | undefined {
  const top = topOf(stack);
  if (top.name === 'home' && !HOME_ITSELF.includes(top.params.homeScreenTab)) {
    return [...stack.slice(0, -1), { ...top, params: {}, extra: undefined }];
  }
  return stack.length > 1 ? stack.slice(0, -1) : undefined;
}

/** All that Back leads through, ending with the stack itself. */
export function wayBack(stack: Stack): readonly Stack[] {
  const before = backFrom(stack);
  return before ? [...wayBack(before), stack] : [stack];
}

/** The address of the page on top; a page without one has the address of what it lies on. */
export function addressOfStack(stack: Stack): string {
  for (const page of stack.toReversed()) {
    if (page.unknownAddress !== undefined) return page.unknownAddress;
    if (page.name) return addressOf({ name: page.name, params: page.params });
  }
  return '/';
}

/** What a reload can bring back. */
export interface SavedPage {
  readonly id: string;
  readonly name: RouteName;
  readonly params: Texts;
  readonly hadExtra: boolean;
}

export const save = (stack: Stack): readonly SavedPage[] =>
  stack.flatMap(({ id, name, params, extra }) =>
    name ? [{ id, name, params, hadExtra: extra !== undefined }] : [],
  );

/**
 * The pages as they were. A page that lost live objects which it cannot do without goes, with what lay over
 * it. `known` still has the objects of pages that were closed since the last reload.
 */
export function restore(
  saved: readonly SavedPage[],
  known: (id: string) => object | undefined,
): readonly OpenPage[] {
  const pages: OpenPage[] = [];
  for (const { id, name, params, hadExtra } of saved) {
    // The state may have been saved before an update of the app.
    if (!isRouteName(name)) break;
    const extra = known(id);
    if (hadExtra && !extra && rowOf(name).extra?.isNeeded) break;
    pages.push({ id, name, params, extra });
  }
  return pages;
}
