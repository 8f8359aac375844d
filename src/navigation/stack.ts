import type { ReactNode } from 'react';
import type { PageName, PageRow, ParamTexts } from './pages.ts';
import type { PageTable, Place } from './pageTable.ts';

/** A page on the stack. It keeps its id, and so its state on screen, until it is closed. */
export interface OpenPage {
  readonly id: string;
  /** Undefined for a page that has no address. */
  readonly name: PageName | undefined;
  /** What the table says of it. */
  readonly row?: PageRow | undefined;
  readonly params: ParamTexts;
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

/** Whether this page can show the place without being opened anew. */
export const canShow = (page: OpenPage, { name, params }: Place): boolean =>
  page.name === name && (page.row?.isOnePage === true || sameTexts(page.params, params));

/** What a page takes of the parameters that its child was opened with. */
const shareOf = ({ params: own = {} }: PageRow, params: ParamTexts): ParamTexts =>
  Object.fromEntries(Object.entries(params).filter(([key]) => Object.hasOwn(own, key)));

/** The page over its parents. What of them is open stays as it is, with everything it shows. */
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
 * The page over all that is open, with those of its parents that are not. Of some pages there is only one, so what lies
 * over it is closed; if that must stay, the player finds the page on his way back.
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

/** All that Back leads through, ending with the stack itself. */
export function wayBack(stack: Stack): readonly Stack[] {
  const before = backFrom(stack);
  return before ? [...wayBack(before), stack] : [stack];
}

/** The address of the page on top; a page without one has the address of what it lies on. */
export function addressOfStack(pages: PageTable, stack: Stack): string {
  for (const page of stack.toReversed()) {
    if (page.unknownAddress !== undefined) return page.unknownAddress;
    if (page.name) return pages.addressOf({ name: page.name, params: page.params });
  }
  return '/';
}

/** What a reload can bring back. */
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
 * The pages as they were. A page that lost live objects which it cannot do without goes, with what lay over
 * it. `known` still has the objects of pages that were closed since the last reload.
 */
export function restore(
  pages: PageTable,
  saved: readonly SavedPage[],
  known: (id: string) => object | undefined,
): readonly OpenPage[] {
  const restored: OpenPage[] = [];
  for (const { id, name, params, hadExtra } of saved) {
    // The state may have been saved before an update of the app.
    if (!pages.isPage(name)) break;
    const row = pages.rowOf(name);
    const extra = known(id);
    if (hadExtra && !extra && row.extra?.isNeeded) break;
    restored.push({ id, name, row, params, extra });
  }
  return restored;
}
