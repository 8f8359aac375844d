import type { ReactNode } from 'react';
import type { PageName, PageRow, ParamTexts } from './pages.ts';
import type { PageTable, Place } from './pageTable.ts';

/** A page on the stack. It keeps its id, and so its state on screen, until it is closed. */
export interface OpenPage {
  readonly id: string;
  /** Undefined for a page that has no address. */
  readonly name: PageName | undefined;
  /** Its row in the table of pages. */
  readonly row?: PageRow | undefined;
  readonly params: ParamTexts;
  readonly extra?: object | undefined;
  readonly render?: (() => ReactNode) | undefined;
  /** Set when no page has this address. */
  readonly unknownAddress?: string | undefined;
}

/** From the first page to the one on top; never empty. */
export type Stack = readonly OpenPage[];

export const topOf = (stack: Stack): OpenPage => stack.at(-1)!;

let lastId = 0;
export const newId = (): string => `${Date.now().toString(36)}-${++lastId}`;

export const openPage = (pages: PageTable, { name, params }: Place, extra?: object): OpenPage => ({
  id: newId(),
  name,
  row: pages.rowOf(name),
  params,
  extra,
});

const sameTexts = (a: ParamTexts, b: ParamTexts) => {
  const keys = new Set([...Object.keys(a), ...Object.keys(b)]);
  return [...keys].every((key) => a[key] === b[key]);
};

export const isAt = (page: OpenPage, { name, params }: Place): boolean =>
  page.name === name && sameTexts(page.params, params);

/** Whether this open page can show the place, perhaps with other parameters. */
export const canShow = (page: OpenPage, { name, params }: Place): boolean =>
  page.name === name && (page.row?.isOnePage === true || sameTexts(page.params, params));

/** Those of a child's parameters that its parent page has too. */
const shareOf = ({ params: own = {} }: PageRow, params: ParamTexts): ParamTexts =>
  Object.fromEntries(Object.entries(params).filter(([key]) => Object.hasOwn(own, key)));

/** The page over its parents. Parents that are already open keep their state. */
export function goTo(pages: PageTable, stack: Stack, place: Place, extra?: object): Stack {
  const parents = pages.chainOf(place.name).slice(0, -1);
  const next: OpenPage[] = [];
  let stays = true;
  for (const [index, name] of parents.entries()) {
    const page = stack[index];
    const shared = shareOf(pages.rowOf(name), place.params);
    stays &&= page?.name === name && sameTexts({ ...page.params, ...shared }, page.params);
    next.push(stays && page ? page : openPage(pages, { name, params: shared }));
  }
  const page = stays ? stack[parents.length] : undefined;
  next.push(
    page && canShow(page, place) ? { ...page, params: place.params, extra } : openPage(pages, place, extra),
  );
  return next;
}

const isSamePage = (open: OpenPage, place: Place): boolean => {
  const keys = open.row?.identifiedBy;
  return keys
    ? open.name === place.name && keys.every((key) => open.params[key] === place.params[key])
    : isAt(open, place);
};

/**
 * Puts a page over all open ones, together with parents that are not open. If the page can be open only once and
 * already is, the pages over it are closed, unless one of them must stay.
 */
export function putOver(
  pages: PageTable,
  stack: Stack,
  place: Place,
  {
    extra,
    mustStay,
  }: { readonly extra?: object | undefined; readonly mustStay: (page: OpenPage) => boolean },
): Stack {
  const at = pages.rowOf(place.name).isOnePage ? stack.findIndex(({ name }) => name === place.name) : -1;
  if (at >= 0) {
    const above = stack.slice(at + 1);
    const page = { ...stack[at]!, params: place.params, extra };
    return [...stack.slice(0, at), page, ...(above.some(mustStay) ? above : [])];
  }
  if (isSamePage(topOf(stack), place)) return stack;
  const parents = pages.chainOf(place.name).slice(0, -1);
  const missing = parents.filter((name) => !stack.some((open) => open.name === name));
  return [
    ...stack,
    ...missing.map((name) => openPage(pages, { name, params: shareOf(pages.rowOf(name), place.params) })),
    openPage(pages, place, extra),
  ];
}

/** Where Back leads, or undefined on the first page. */
export function backFrom(stack: Stack): Stack | undefined {
  const top = topOf(stack);
  const params = top.row?.back?.(top.params);
  if (params) return [...stack.slice(0, -1), { ...top, params, extra: undefined }];
  return stack.length > 1 ? stack.slice(0, -1) : undefined;
}

/** The stacks that Back leads through, from the first page to this stack. */
export function wayBack(stack: Stack): readonly Stack[] {
  const before = backFrom(stack);
  return before ? [...wayBack(before), stack] : [stack];
}

/** The address of the top page, or of the nearest page below it that has one. */
export function addressOfStack(pages: PageTable, stack: Stack): string {
  for (const page of stack.toReversed()) {
    if (page.unknownAddress !== undefined) return page.unknownAddress;
    if (page.name) return pages.addressOf({ name: page.name, params: page.params });
  }
  return '/';
}

/** An open page, as it is saved for a reload. */
export interface SavedPage {
  readonly id: string;
  readonly name: PageName;
  readonly params: ParamTexts;
  readonly hadExtra: boolean;
}

export const save = (stack: Stack): readonly SavedPage[] =>
  stack.flatMap(({ id, name, params, extra }) =>
    name ? [{ id, name, params, hadExtra: extra !== undefined }] : [],
  );

/**
 * The saved pages, up to the first one that needs objects which a reload has lost. `known` has the objects of pages
 * that were closed since the last reload.
 */
export function restore(
  pages: PageTable,
  saved: readonly SavedPage[],
  known: (id: string) => object | undefined,
): readonly OpenPage[] {
  const restored: OpenPage[] = [];
  for (const { id, name, params, hadExtra } of saved) {
    // An older version of the app may have saved them.
    if (!pages.isPage(name)) break;
    const row = pages.rowOf(name);
    const extra = known(id);
    if (hadExtra && !extra && row.extra?.isNeeded) break;
    restored.push({ id, name, row, params, extra });
  }
  return restored;
}
